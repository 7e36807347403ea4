import QtQuick

Rectangle {
    property list<QtObject> shadows
    property real borderWidth: 0
    property color borderColor: "transparent"
    property var gradientColors: []
    property point gradientStart: Qt.point(0, 0)
    property point gradientEnd: Qt.point(0, 1)

    border.width: borderWidth
    border.color: borderColor
    color: "transparent"
}

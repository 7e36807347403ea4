import QtQuick

// A bead as it stands on the board, seen from above.
Rectangle {
    property real size: 12
    property color hole

    width: size
    height: size
    radius: size / 2

    Rectangle {
        anchors.centerIn: parent
        width: 0.34 * parent.size
        height: width
        radius: width / 2
        color: parent.hole
    }
}

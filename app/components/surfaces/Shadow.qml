import QtQuick

QtObject {
    property color color: "black"
    property real x: 0
    property real y: 0
    property real blur: 0
    property real spread: 0
}

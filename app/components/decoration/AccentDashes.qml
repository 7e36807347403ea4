import QtQuick

// Two short strokes that make a title ring out. Flipped, they stand at its opposite corner.
Item {
    id: dashes

    property real size: 16
    property bool flipped: false

    component Dash: Rectangle {
        property point from
        property point to
        readonly property real dx: (to.x - from.x) * dashes.size
        readonly property real dy: (to.y - from.y) * dashes.size

        x: (from.x + to.x) / 2 * dashes.size - width / 2
        y: (from.y + to.y) / 2 * dashes.size - height / 2
        width: Math.hypot(dx, dy) + height
        height: 2.4
        radius: height / 2
        rotation: Math.atan2(dy, dx) * 180 / Math.PI
        color: "#FF9B62"
        antialiasing: true
    }

    implicitWidth: size
    implicitHeight: size
    rotation: flipped ? 180 : 0

    Dash { from: Qt.point(0.15, 0.55); to: Qt.point(0.55, 0.1) }
    Dash { from: Qt.point(0.38, 0.78); to: Qt.point(0.9, 0.42) }
}

import QtQuick

// A short stroke of a marker, from one point to another, both in shares of the size of its drawing.
Rectangle {
    property real size
    property point from
    property point to
    readonly property real dx: (to.x - from.x) * size
    readonly property real dy: (to.y - from.y) * size

    x: (from.x + to.x) / 2 * size - width / 2
    y: (from.y + to.y) / 2 * size - height / 2
    width: Math.hypot(dx, dy) + height
    height: 2.4
    radius: height / 2
    rotation: Math.atan2(dy, dx) * 180 / Math.PI
    antialiasing: true
}

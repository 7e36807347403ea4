import QtQuick

// Rounds the work area where it meets something dark: below the upper edge of this view, or above its lower one.
Item {
    id: corners

    required property color color
    property bool isAtFoot: false
    readonly property real radius: 12

    height: radius

    Repeater {
        model: [false, true]

        Item { // shows a quarter of a ring, whose inner radius is that of the corner
            id: corner

            required property bool modelData

            x: modelData ? corners.width - width : 0
            width: corners.radius
            height: corners.radius
            clip: true

            Rectangle {
                x: corner.modelData ? -2 * corners.radius : -corners.radius
                y: corners.isAtFoot ? -2 * corners.radius : -corners.radius
                width: 4 * corners.radius
                height: width
                radius: 2 * corners.radius
                color: "transparent"
                border { width: corners.radius; color: corners.color }
            }
        }
    }
}

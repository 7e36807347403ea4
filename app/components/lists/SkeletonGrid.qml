import QtQuick
import Tessellane.Components

// Stands for the cards of a grid while they load.
ShimmerScope {
    id: skeleton

    property int columns: width >= 1080 ? 4 : width >= 760 ? 3 : 2
    property real gap: 12
    readonly property real cardWidth: Math.floor((width - (columns - 1) * gap) / columns) // else a row may hold less
    // Looks like those that will come, and is as wide as `cardWidth`.
    property Component card: Card {
        id: card

        required property int index

        width: skeleton.cardWidth
        height: column.height + 16
        radius: 12
        shadows: []

        Column {
            id: column
            anchors { left: parent.left; right: parent.right; top: parent.top; margins: 8 }

            SkeletonBlock {
                width: parent.width
                height: [150, 110, 130, 170, 120, 140, 115, 155][card.index % 8] * Math.max(1, card.width / 160)
                radius: 8
            }
            Item { width: 1; height: 8 }
            SkeletonBlock { width: parent.width; height: 11; radius: 8 }
            Item { width: 1; height: 6 }
            SkeletonBlock { width: 0.45 * card.width; height: 10; radius: 8 }
        }
    }

    implicitHeight: flow.height

    Flow {
        id: flow
        width: parent.width
        spacing: skeleton.gap

        Repeater { model: Math.max(6, 2 * skeleton.columns); delegate: skeleton.card }
    }
}

import QtQuick
import Tessellane.Components

// Stands for the cards of topics, or of their works, while they load.
ShimmerScope {
    id: skeleton

    required property int columns
    required property real gap
    required property real cardHeight
    readonly property real cardWidth: Math.floor((width - (columns - 1) * gap) / columns)

    implicitHeight: grid.height

    Grid {
        id: grid
        columns: skeleton.columns
        spacing: skeleton.gap

        Repeater {
            model: 2 * skeleton.columns

            BlockBox {
                width: skeleton.cardWidth
                height: skeleton.cardHeight
                frameColor: Qt.alpha(BlockColors.ink, 0.2)
                hasShadow: false

                SkeletonBlock { x: 16; y: 18; width: 0.4 * parent.width; height: 14 }
                SkeletonBlock { x: 16; y: 42; width: 0.7 * parent.width; height: 11 }
                SkeletonBlock { x: 16; y: 68; width: parent.width - 32; height: parent.height - 84 }
            }
        }
    }
}

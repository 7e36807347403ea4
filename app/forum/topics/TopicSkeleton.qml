import QtQuick
import Tessellane.Components

// Stands for the cards of topics, or of their works, while they load.
SkeletonGrid {
    id: skeleton

    required property real cardHeight

    card: BlockBox {
        width: skeleton.cardWidth
        height: skeleton.cardHeight
        frameColor: Qt.alpha(BlockColors.ink, 0.2)
        hasShadow: false

        SkeletonBlock { x: 16; y: 18; width: 0.4 * parent.width; height: 14 }
        SkeletonBlock { x: 16; y: 42; width: 0.7 * parent.width; height: 11 }
        SkeletonBlock { x: 16; y: 68; width: parent.width - 32; height: parent.height - 84 }
    }
}

import QtQuick
import Tessellane.Components

// Stands for a text or picture that is still being loaded. It shimmers in step with its ShimmerScope, if it has one.
Rectangle {
    id: block

    property ShimmerScope scope: null
    property real ownPhase: 0
    readonly property real phase: scope ? scope.phase : ownPhase
    readonly property real middle: Math.max(-1, Math.min(1, 2.2 * phase - 1.2)) / 2 + 0.5

    color: Qt.alpha(AppColors.border, 0.55)

    MovingLight {
        anchors.fill: parent
        radius: block.radius
        from: block.middle - 0.5
        to: block.middle + 0.5
        middleColor: Qt.alpha(AppColors.accent, 0.1)
    }

    LoopAnimation on ownPhase { view: block; active: !block.scope; duration: 1400 }

    Component.onCompleted: {
        for (let item = parent; item && !scope; item = item.parent)
            scope = item as ShimmerScope
    }
}

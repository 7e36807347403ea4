import QtQuick
import Tessellane.Components

// How far something is, from 0 to 1.
Rectangle {
    id: bar

    property real share: 0

    implicitHeight: 6
    radius: 3
    color: AppColors.panelBackground

    Rectangle {
        width: parent.width * Math.max(0, Math.min(1, bar.share))
        height: parent.height
        radius: 3
        color: bar.share >= 1 ? AppColors.accentStrong : AppColors.accent
        Behavior on width { NumberAnimation { duration: Motion.calm; easing: Motion.easeOutCubic } }
    }
}

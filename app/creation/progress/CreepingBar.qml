import QtQuick
import Tessellane.Components

// A bar for work that seldom tells how far it is. It creeps on meanwhile, and never goes back.
Rectangle {
    id: bar

    // From 0 to 1, or undefined.
    property var share
    property real reached: 0.08
    property real shown: 0.06
    property real phase: 0

    implicitHeight: 10
    radius: height / 2
    color: AppColors.panelBackground

    onShareChanged: {
        if (share > Math.max(reached, shown)) {
            reached = Math.min(share, 0.98)
            advance.restart()
        }
    }

    MovingLight {
        readonly property real band: 80 / Math.max(1, width)

        width: bar.width * bar.shown
        height: bar.height
        radius: bar.radius
        edgeColor: AppColors.accent
        middleColor: Qt.tint(AppColors.accent, "#5CFFFFFF")
        from: (1 + band) * bar.phase - band
        to: from + band
    }
    SequentialAnimation {
        id: advance
        running: true

        component Step: NumberAnimation { target: bar; property: "shown" }
        Step { to: bar.reached; duration: Motion.reduced ? 0 : 500; easing: Motion.easeOutQuad }
        Step { to: Math.min(bar.reached + 0.16, 0.98); duration: 40000 }
    }
    LoopAnimation on phase { view: bar; duration: 1500; active: !Motion.reduced }
}

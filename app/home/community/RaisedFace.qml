import QtQuick
import Tessellane.Components

// A softly raised surface that sinks towards the page while it is pressed.
Surface {
    id: face

    property bool pressed: false
    property real sinking: pressed ? 1 : 0

    Behavior on sinking { NumberAnimation { duration: Motion.quick; easing: Motion.easeOutCubic } }

    gradientColors: [AppColors.noteBackground, Theme.shade("#FBF3E7", "#2F2833")]
    gradientEnd: Qt.point(1, 1)
    shadows: Shadow {
        color: Theme.shade(Qt.alpha("#6E4F2F", 0.18 - 0.08 * face.sinking), Qt.alpha("black", 0.38 - 0.1 * face.sinking))
        y: 2 - face.sinking
        blur: 5 - 3 * face.sinking
    }
}

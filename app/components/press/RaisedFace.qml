import QtQuick
import Tessellane.Components

// A softly raised surface that sinks towards the page while it is pressed.
Surface {
    id: face

    property bool pressed: false
    property real sinking: pressed ? 1 : 0

    Behavior on sinking { NumberAnimation { duration: Motion.quick; easing: Motion.easeOutCubic } }

    gradientColors: [
        Theme.shade("#FFFDF9", Qt.tint(Theme.surface, Qt.alpha(Theme.surfaceContainer, 0.5))),
        Theme.shade("#FAF0E1", Qt.tint(Theme.surface, Qt.alpha(Theme.surfaceContainer, 0.4)))
    ]
    gradientEnd: Qt.point(1, 1)
    shadows: Shadow {
        color: Theme.shade(Qt.alpha("#6E4F2F", 0.18 - 0.08 * face.sinking), Qt.alpha("black", 0.38 - 0.1 * face.sinking))
        y: 2 - face.sinking
        blur: 5 - 3 * face.sinking
    }
}

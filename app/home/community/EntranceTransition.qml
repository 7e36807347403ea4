import QtQuick
import Tessellane.Components

// Lets its content rise into place once; the later in a list, the later it comes.
Item {
    id: entrance

    property int index: 0
    // Else it just is there.
    property bool enters: true
    property real progress: 0
    readonly property real shown: Motion.reduced || !enters ? 1 : progress

    implicitWidth: childrenRect.width
    implicitHeight: childrenRect.height
    opacity: shown
    scale: 0.985 + 0.015 * shown
    transform: Translate { y: 0.045 * (1 - entrance.shown) * entrance.height }

    SequentialAnimation on progress {
        running: entrance.enters
        PauseAnimation { duration: 40 * Math.max(0, Math.min(8, entrance.index)) }
        NumberAnimation { to: 1; duration: 450; easing: Motion.easeOutCubic }
    }
}

import QtQuick
import Tessellane.Components

// Shows that a picture is on its way: a short line that runs along its track.
Item {
    id: indicator

    property real size: 24
    property color color: Theme.shade("#2E2A8F", "#7C5CFF")
    property real phase: 0

    implicitWidth: size
    implicitHeight: 0.32 * size

    Rectangle {
        id: track
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width
        height: 4
        radius: 2
        color: Theme.shade("#1F000000", "#1FFFFFFF")

        Rectangle {
            readonly property real head: Math.min(1, 1.5 * indicator.phase)
            readonly property real tail: Math.max(0, 1.5 * indicator.phase - 0.5)

            x: tail * (track.width - height)
            width: height + (head - tail) * (track.width - height)
            height: parent.height
            radius: parent.radius
            color: indicator.color
        }
    }

    LoopAnimation on phase { view: indicator; duration: 800 }
}

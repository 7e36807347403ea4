import QtQuick
import Tessellane.Components

// A refresh symbol that spins during the work; afterwards it rests at `restingTurns` and swings there when they change.
Icon {
    id: icon

    property bool spinning: false
    property real restingTurns: 0
    property real phase: 0
    property real restingPlace: restingTurns

    name: "refresh"
    size: 16
    rotation: 360 * (spinning ? phase : restingPlace)

    LoopAnimation on phase { view: icon; active: icon.spinning; duration: 700 }
    Behavior on restingPlace { NumberAnimation { duration: 320; easing: Motion.overshoot } }
}

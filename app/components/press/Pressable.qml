import QtQuick
import Tessellane.Components

// The control under everything that gives way when pressed. What it shows is its contentItem, which shrinks;
// the control itself keeps its size, so that a tap at the very edge counts.
BareButton {
    id: control

    property real pressedScale: 0.93
    property real pressedOpacity: 1
    property alias curve: shrinking.easing
    readonly property alias looksPressed: feedback.pressed

    PressFeedback { id: feedback }

    Binding { target: control.contentItem; property: "scale"; value: look.scale }
    Binding { target: control.contentItem; property: "opacity"; value: look.opacity }
    QtObject {
        id: look

        property real scale: feedback.pressed ? control.pressedScale : 1
        property real opacity: feedback.pressed ? control.pressedOpacity : 1

        Behavior on scale { NumberAnimation { id: shrinking; duration: Motion.quick; easing: Motion.easeOutCubic } }
        Behavior on opacity { NumberAnimation { duration: Motion.quick } }
    }
}

import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// A thin veil in the colour of a control's content that answers to pointer and keyboard.
Rectangle {
    id: layer

    required property T.Control control
    property bool pressed: false

    opacity: !control.enabled ? 0 : pressed || control.visualFocus ? 0.12 : control.hovered ? 0.08 : 0

    Behavior on opacity { NumberAnimation { duration: Motion.quick } }
}

import Tessellane.Components

// A small square button with a symbol. Its text is read aloud and shown as a hint.
ShadowPressButton {
    id: button

    implicitWidth: 36
    implicitHeight: 36
    caption: ""
    iconSize: 18

    Hint { text: button.text; shown: button.hovered || button.visualFocus }
}

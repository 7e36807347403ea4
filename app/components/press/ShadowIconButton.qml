import QtQuick.Templates as T
import Tessellane.Components

// A small square button with a symbol. Its text is read aloud and shown as a hint.
ShadowPressButton {
    id: button

    display: T.AbstractButton.IconOnly
    implicitWidth: 36
    horizontalPadding: 0
    iconSize: 18
    hoverEnabled: true

    Hint { text: button.text; shown: button.hovered || button.visualFocus }
}

import QtQuick.Templates as T
import Tessellane.Components

// A small square button with a symbol. Its text is not shown but read aloud.
ShadowPressButton {
    display: T.AbstractButton.IconOnly
    implicitWidth: 36
    horizontalPadding: 0
    iconSize: 18
}

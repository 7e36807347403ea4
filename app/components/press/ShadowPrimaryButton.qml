import QtQuick
import Tessellane.Components

// The main action of a page.
ShadowPressButton {
    id: button

    property color fillColor: Theme.primary
    property color textColor: "white"

    caption: text.toUpperCase()
    depth: 4
    frameWidth: 2
    iconSize: 18
    gap: 8
    textSize: 15
    smallestTextSize: 10
    letterSpacing: 1.2
    color: enabled ? fillColor : Theme.shade("#D0D0D0", "#2A2E3D")
    inkColor: enabled ? textColor : Theme.shade("#B3FFFFFF", "#4DFFFFFF")
}

import QtQuick
import Tessellane.Components

// The main action of a page.
ShadowPressButton {
    id: button

    property color fillColor: AppColors.accent
    property color textColor: AppColors.textOnAccent

    caption: text.toUpperCase()
    depth: 4
    frameWidth: 2
    iconSize: 18
    gap: 8
    textSize: 15
    smallestTextSize: 10
    letterSpacing: 1.2
    color: enabled ? fillColor : AppColors.panelBackground
    inkColor: enabled ? textColor : AppColors.textSecondary
}

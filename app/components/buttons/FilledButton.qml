import QtQuick
import Tessellane.Components

// The main action of a view. Without a colour of its own it has the gradient of them all.
LabelledButton {
    isMain: Qt.colorEqual(color, AppColors.accent)
    fillColor: color
    glowColor: isMain ? "#337A47F1" : "transparent"
    inkColor: isMain ? "white" : scheme.textOnAccent
}

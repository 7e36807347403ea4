import QtQuick
import Tessellane.Components

// The main action of a view. Without a colour of its own it has the gradient of them all.
LabelledButton {
    readonly property bool isMain: Qt.colorEqual(color, AppColors.accent)

    fillColor: color
    gradientColors: isMain ? AppColors.mainGradient : []
    glowColor: isMain ? "#337A47F1" : "transparent"
    inkColor: isMain ? "white" : scheme.textOnAccent
}

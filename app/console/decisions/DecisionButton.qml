import QtQuick
import Tessellane.Components

// A small button on a card of the console.
LabelledButton {
    // "main" for what is done most, "severe" for what takes something away.
    property string look: "usual"

    implicitHeight: 34
    textSize: 13
    textWeight: 600
    horizontalPadding: 16
    color: look === "severe" ? AppColors.danger : AppColors.accent
    fillColor: isMain ? color : "transparent"
    isMain: look === "main"
    frameColor: isMain ? "transparent" : Qt.alpha(color, visualFocus ? 1 : 0.4)
}

import QtQuick
import Tessellane.Components

// Something to do with an account or the like, in a colour of its own.
LabelledButton {
    radius: 12
    textWeight: 700
    fillColor: AppColors.tint(color)
    frameColor: Qt.alpha(color, visualFocus ? 1 : 0.22)
}

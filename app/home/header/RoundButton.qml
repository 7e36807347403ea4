import Tessellane.Components

// A round button of the header.
IconButton {
    implicitWidth: 48
    implicitHeight: 48
    fillColor: AppColors.cardBackground
    frameColor: AppColors.border
}

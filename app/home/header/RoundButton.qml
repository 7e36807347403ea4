import Tessellane.Components

// A round button of the header.
IconButton {
    implicitWidth: 48
    implicitHeight: implicitWidth
    fillColor: AppColors.noteBackground
    frameColor: AppColors.border
}

import Tessellane.Components

// An action of middle weight.
LabelledButton {
    color: AppColors.accentStrong
    fillColor: AppColors.accentSoft
}

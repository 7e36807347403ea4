import Tessellane.Components

// The main action of a view.
LabelledButton {
    fillColor: color
    inkColor: AppColors.textOnAccent
}

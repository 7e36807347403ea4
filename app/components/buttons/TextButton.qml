import Tessellane.Components

// The quietest action, as at the foot of a dialog.
LabelledButton {
    horizontalPadding: 12
    leftPadding: 12
}

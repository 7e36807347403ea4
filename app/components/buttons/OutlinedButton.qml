import Tessellane.Components

// An action beside the main one.
LabelledButton {
    frameColor: visualFocus ? color : Theme.outline
}

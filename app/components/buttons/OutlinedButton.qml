import Tessellane.Components

// An action beside the main one.
LabelledButton {
    frameColor: Qt.alpha(color, visualFocus ? 1 : 0.4)
}

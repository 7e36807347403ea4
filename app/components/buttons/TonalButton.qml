import Tessellane.Components

// An action of middle weight.
LabelledButton {
    color: Theme.secondaryContainer
    fillColor: color
    inkColor: Theme.onSecondaryContainer
}

import Tessellane.Components

// A line to write in, in a dialog of the block kit.
TextInputField {
    size: 14
    padding: 12
    iconSize: 18
    font.weight: 700
}

import Tessellane.Components

// A few lines to write in, in a dialog of the block kit.
TextBox {
    padding: 12
    font.weight: 600
}

import Tessellane.Components

// A colour on the strip, and the way to another one.
ColorSwatchButton {
    padding: 0
    scheme: WorkspaceColors
    frameColor: "#61FFFFFF"
}

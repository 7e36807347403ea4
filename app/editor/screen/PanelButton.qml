import Tessellane.Components

// A command on a panel over the canvas.
IconButton {
    implicitWidth: 36
    implicitHeight: 36
    iconSize: 20
    containmentMask: null // the neighbours stand too close for a larger one
}

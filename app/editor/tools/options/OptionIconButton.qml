import Tessellane.Components

// A command in the options of a tool.
IconButton {
    implicitWidth: 32
    implicitHeight: 32
    iconSize: 18
    containmentMask: null // the neighbours stand too close for a larger one
}

import Tessellane.Components

// A command on a panel over the canvas.
IconButton {
    implicitWidth: 36
    implicitHeight: 36
    iconSize: 20
    focusPolicy: Qt.TabFocus // after a click, the keys go on with what is on the canvas
    containmentMask: null // the neighbours stand too close for a larger one
}

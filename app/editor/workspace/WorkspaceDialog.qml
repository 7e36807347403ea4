import Tessellane.Components

// A dialog over the canvas, dark as what lies around that, in which the user sets or writes something.
InputDialog {
    preferredWidth: 320
    radius: 12
    scheme: WorkspaceColors
    frameColor: WorkspaceColors.line
    confirmButton.color: WorkspaceColors.confirm
    cancelButton.color: WorkspaceColors.textSecondary
}

import Tessellane.Components

// A dialog over the canvas, dark as what lies around that, in which the user sets or writes something.
InputDialog {
    preferredWidth: 320
    scheme: WorkspaceColors
    confirmButton.color: WorkspaceColors.confirm
    cancelButton.color: WorkspaceColors.textSecondary
    background: Surface {
        radius: 12
        color: WorkspaceColors.cardBackground
        borderWidth: 1
        borderColor: WorkspaceColors.line
        shadows: Shadow { color: WorkspaceColors.cardShadow; y: 8; blur: 24 }
    }
}

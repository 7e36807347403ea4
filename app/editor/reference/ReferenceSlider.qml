import Tessellane.Components

// One line of the controls in the reference picture's window.
SettingSlider {
    isOneLine: true
    color: WorkspaceColors.accent
    name.color: WorkspaceColors.textSecondary
    number.color: WorkspaceColors.textPrimary
}

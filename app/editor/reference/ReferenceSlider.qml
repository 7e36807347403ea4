import Tessellane.Components

// One line of the controls in the reference picture's window.
SettingSlider {
    isOneLine: true
    scheme: WorkspaceColors
}

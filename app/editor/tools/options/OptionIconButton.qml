import Tessellane.Editor

// A command in the options of a tool.
PanelButton {
    implicitWidth: 32
    implicitHeight: 32
    iconSize: 18
}

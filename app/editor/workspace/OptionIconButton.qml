import Tessellane.Components
import Tessellane.Editor

// A command on the strip that its symbol tells well enough.
PanelButton {
    implicitWidth: 26
    implicitHeight: 26
    scheme: WorkspaceColors
    radius: 4
    iconSize: 18
}

import QtQuick
import Tessellane.Components
import Tessellane.Editor

// Shows what is set, and leads to the other values.
OptionChip {
    property color tone: scheme.accent

    inkColor: WorkspaceColors.inkOf(tone)
    iconColor: tone
    fillColor: Qt.alpha(tone, 0.12)
    frameColor: tone
    endIcon: "arrow_drop_down"
    Accessible.role: Accessible.ComboBox
}

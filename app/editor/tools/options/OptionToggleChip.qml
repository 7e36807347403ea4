import QtQuick
import Tessellane.Components

// One of several values, of which one holds.
OptionChip {
    required property color accent
    property bool selected: false

    inkColor: selected ? ToolColors.textPrimary : ToolColors.textSecondary
    fillColor: selected ? Qt.alpha(accent, 0.3) : "transparent"
    frameColor: selected ? accent : ToolColors.border
    isBold: selected
    Accessible.role: Accessible.RadioButton
    Accessible.checkable: true
    Accessible.checked: selected
}

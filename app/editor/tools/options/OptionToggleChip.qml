import QtQuick
import Tessellane.Components

// One of several values, of which one holds.
OptionChip {
    required property color accent
    property bool selected: false

    inkColor: selected ? AppColors.textPrimary : AppColors.textSecondary
    fillColor: selected ? Qt.alpha(accent, 0.15) : AppColors.panelBackground
    frameColor: selected ? accent : AppColors.border
    isBold: selected
    Accessible.role: Accessible.RadioButton
    Accessible.checkable: true
    Accessible.checked: selected
}

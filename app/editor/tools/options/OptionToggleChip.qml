import QtQuick
import Tessellane.Components
import Tessellane.Editor

// One of several values, of which one holds.
OptionChip {
    property bool selected: false

    inkColor: selected ? AppColors.textPrimary : AppColors.textSecondary
    fillColor: selected ? Qt.alpha(AppColors.accent, 0.15) : AppColors.panelBackground
    frameColor: selected ? AppColors.accent : AppColors.border
    isBold: selected
    Accessible.role: Accessible.RadioButton
    Accessible.checkable: true
    Accessible.checked: selected
}

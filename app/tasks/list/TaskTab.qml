import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// Shows only the bead tasks of one state, or all, and tells how many there are.
ChoiceChip {
    required property string status
    property int count: 0
    readonly property color tone: status === "all" ? AppColors.accent : TaskStatus.color(status)

    // Else it stands elsewhere.
    property bool tellsCount: true
    // For a narrow window, where all shall find room beside each other.
    property bool isSmall: false

    text: (status === "all" ? Texts.translate("communityTabAll") : TaskStatus.label(status))
          + (tellsCount ? ` (${count})` : "")
    margin: isSmall ? 10 : 14
    symbol: isSmall ? "" : status === "all" ? "apps" : TaskStatus.symbol(status)
    symbolColor: selected ? inkColor : tone
    inkColor: selected ? AppColors.textOnAccent : AppColors.textPrimary
    // Dark enough for a text on it.
    fillColor: !selected ? AppColors.cardBackground : status === "all" ? AppColors.accent : TaskStatus.inkColor(status)
    frameColor: selected || hovered ? tone : AppColors.border
    hoverEnabled: true
}

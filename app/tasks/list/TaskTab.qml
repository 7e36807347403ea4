import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// Shows only the bead tasks of one state, or all, and tells how many there are.
ChoiceChip {
    required property string status
    property int count: 0
    readonly property color tone: status === "all" ? AppColors.accent : TaskStatus.color(status)

    text: `${status === "all" ? Texts.translate("communityTabAll") : TaskStatus.label(status)} (${count})`
    symbol: status === "all" ? "apps" : TaskStatus.symbol(status)
    symbolColor: selected ? inkColor : tone
    inkColor: selected ? "white" : AppColors.textPrimary
    gradientColors: selected ? TaskStatus.gradient(status) : []
    frameColor: selected ? "transparent" : hovered ? tone : AppColors.border
    hoverEnabled: true
}

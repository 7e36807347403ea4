import QtQuick
import Tessellane.Components
import Tessellane.Editor

// The one of the kit, in the colours of the AI.
ChoiceChip {
    implicitHeight: 32
    textSize: 12
    inkColor: selected ? AiColors.accentText : AiColors.textSecondary
    fillColor: selected ? Qt.tint(AiColors.card, Qt.alpha(AiColors.accent, 0.22)) : AiColors.control
    frameColor: selected ? AiColors.accent : hovered ? AiColors.textSecondary : AiColors.border
    focusColor: AiColors.accentText
    hoverEnabled: true
    Behavior on fillColor { ColorAnimation { duration: Motion.quick } }
}

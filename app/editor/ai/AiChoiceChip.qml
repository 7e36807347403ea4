import QtQuick
import Tessellane.Components
import Tessellane.Editor

// The one of the kit, in the colours of the AI.
ChoiceChip {
    implicitHeight: 32
    textSize: 12
    scheme: AiColors
    inkColor: selected ? AiColors.accentText : AiColors.textSecondary
    frameColor: selected ? AiColors.accent : hovered ? AiColors.textSecondary : AiColors.border
    hoverEnabled: true
    Behavior on fillColor { ColorAnimation { duration: Motion.quick } }
}

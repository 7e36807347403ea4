import Tessellane.Components
import Tessellane.Editor

// The one of the kit, in the colours of the AI.
IconButton {
    implicitWidth: 36
    implicitHeight: 36
    radius: 10
    iconSize: 18
    color: AiColors.textSecondary
    fillColor: AiColors.control
    frameColor: AiColors.border
    disabledColor: AiColors.textSecondary
    focusColor: AiColors.accentText
}

import Tessellane.Components
import Tessellane.Editor

// An action beside the main one.
LabelledButton {
    horizontalPadding: 12
    leftPadding: 12
    implicitHeight: 36
    radius: 10
    textSize: 13
    textWeight: 600
    scheme: AiColors
    color: scheme.textSecondary
    fillColor: scheme.panelBackground
    frameColor: scheme.border
}

import Tessellane.Components
import Tessellane.Editor

// The one of the kit, in the colours of the AI.
IconButton {
    implicitWidth: 36
    implicitHeight: 36
    radius: 10
    iconSize: 18
    scheme: AiColors
    fillColor: scheme.panelBackground
    frameColor: scheme.border
}

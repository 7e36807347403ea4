import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

OptionPanel {
    id: panel

    required property Drawing drawing

    symbol: "palette"
    tone: "#AB47BC"

    OptionLabel { text: Texts.translate("colorReplaceHint") }
    OptionLabel {
        text: Texts.translate("colorReplaceColors", {count: panel.drawing.colors.length})
        font.weight: 700
        color: WorkspaceColors.inkOf(panel.tone)
    }
}

import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

OptionPanel {
    id: panel

    required property Drawing drawing

    symbol: "palette"
    tone: "#AB47BC"

    OptionLabel { text: Texts.translate("colorReplaceHint") }
    Surface {
        implicitWidth: count.width + 16
        implicitHeight: 26
        radius: 4
        color: Qt.alpha(panel.tone, 0.2)

        OptionLabel {
            id: count
            anchors.centerIn: parent
            text: Texts.translate("colorReplaceColors", {count: panel.drawing.colors.length})
            font.weight: 700
            color: WorkspaceColors.inkOf(panel.tone)
        }
    }
}

import Tessellane.Components
import Tessellane.Editor

OptionPanel {
    id: panel

    symbol: "cleaning_services"
    tone: "#FF8A65"

    OptionSizeSlider {
        tone: panel.tone
        setting: "eraserSize"
        label: Texts.translate("toolOptBrushEraser")
        text: label
        from: 1
        to: 10
    }
    OptionChoice { tone: panel.tone; setting: "eraserSize"; model: [1, 3, 5] }
}

import Tessellane.Components
import Tessellane.Editor

OptionPanel {
    id: panel

    accent: "#FF8A65"
    symbol: "cleaning_services"

    OptionSizeSlider {
        setting: "eraserSize"
        accent: panel.accent
        label: Texts.translate("toolOptBrushEraser")
        text: label
        from: 1
        to: 10
    }
    OptionChoice { setting: "eraserSize"; accent: panel.accent; model: [1, 3, 5] }
}

import Tessellane.Components
import Tessellane.Editor

OptionPanel {
    id: panel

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

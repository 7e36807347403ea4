import Tessellane.Components
import Tessellane.Editor

OptionPanel {
    symbol: "cleaning_services"

    OptionSizeSlider {
        setting: "eraserSize"
        label: Texts.translate("toolOptBrushEraser")
        text: label
        from: 1
        to: 10
    }
    OptionChoice { setting: "eraserSize"; model: [1, 3, 5] }
}

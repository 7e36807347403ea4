import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

OptionPanel {
    id: panel

    required property Drawing drawing

    symbol: "show_chart"
    tone: "#64B5F6"

    OptionSizeSlider {
        tone: panel.tone
        setting: "lineWidth"
        text: Texts.translate("toolLine")
        from: 1
        to: 5
    }
    OptionMenu {
        tone: panel.tone
        setting: "lineStyle"
        choices: [
            {value: "solid", icon: "remove", label: "toolOptLineSolid"},
            {value: "dashed", icon: "keyboard_control", label: "toolOptLineDashed"}
        ]
    }
    OptionGroupDivider {}
    CurrentColorButton { drawing: panel.drawing }
}

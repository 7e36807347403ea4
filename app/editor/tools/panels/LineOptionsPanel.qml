import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

OptionPanel {
    id: panel

    required property Drawing drawing

    symbol: "show_chart"

    OptionSizeSlider {
        setting: "lineWidth"
        text: Texts.translate("toolLine")
        from: 1
        to: 5
    }
    OptionMenu {
        setting: "lineStyle"
        choices: [
            {value: "solid", icon: "remove", label: "toolOptLineSolid"},
            {value: "dashed", icon: "keyboard_control", label: "toolOptLineDashed"}
        ]
    }
    OptionGroupDivider {}
    CurrentColorButton { drawing: panel.drawing }
}

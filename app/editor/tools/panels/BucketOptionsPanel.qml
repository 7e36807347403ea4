import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

OptionPanel {
    id: panel

    required property Drawing drawing
    readonly property bool sprays: Tools.settings.bucketMode !== "fill"

    symbol: "format_color_fill"
    tone: "#BA68C8"

    OptionMenu {
        id: mode
        tone: panel.tone
        setting: "bucketMode"
        choices: [
            {value: "fill", icon: "format_color_fill", label: "toolOptBucketFill"},
            {value: "sprayUniform", icon: "grain", label: "toolOptBucketSprayUniform"},
            {value: "sprayRandom", icon: "scatter_plot", label: "toolOptBucketSprayRandom"}
        ]
    }
    OptionSizeSlider {
        visible: panel.sprays
        tone: panel.tone
        setting: "spraySize"
        text: mode.text
        from: 3
        to: 20
    }
    OptionGroupDivider {}
    ColorSetChip {
        visible: panel.sprays
        tone: panel.tone
        drawing: panel.drawing
        mostSwatches: 6
        emptyText: Texts.translate("editorColorCount", {count: 0})
    }
    CurrentColorButton { visible: !panel.sprays; drawing: panel.drawing }
}

import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

OptionPanel {
    id: panel

    required property Drawing drawing

    tone: "#80CBC4"

    OptionChoice {
        tone: panel.tone
        setting: "gradientType"
        model: [
            {value: "linear", icon: "linear_scale", label: "toolOptGradientLinear"},
            {value: "radial", icon: "blur_circular", label: "toolOptGradientRadial"},
            {value: "angular", icon: "rotate_right", label: "toolOptGradientAngular"}
        ]
    }
    OptionGroupDivider {}
    OptionChoice {
        tone: panel.tone
        setting: "gradientApplyMode"
        model: [
            {value: "canvas", icon: "select_all", label: "toolOptGradientCanvas"},
            {value: "region", icon: "crop_free", label: "toolOptGradientRegion"}
        ]
    }
    OptionGroupDivider {}
    ColorSetChip {
        id: colors
        tone: panel.tone
        drawing: panel.drawing
        mostSwatches: 8
        emptyText: colors.paletteSize < 2 ? Texts.translate("editorColorAtLeastTwo")
                                         : Texts.translate("editorColorCount", {count: colors.paletteSize})
    }
}

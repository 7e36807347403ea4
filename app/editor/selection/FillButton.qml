import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// Paints the cells that are chosen or float.
OptionChip {
    required property Drawing drawing

    icon.name: "format_color_fill"
    text: Texts.translate("toolOptFill")
    onClicked: Layers.open("Tessellane.Editor/ColorSheet", {drawing, title: text},
                           picked => { if (picked) drawing.selection.fill(picked) })
}

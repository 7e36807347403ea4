import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The options of the adjust tool.
OptionPanel {
    id: panel

    required property Drawing drawing
    readonly property point place: drawing.selection.place

    symbol: "open_with"

    OptionLabel { text: `(${panel.place.x + 1}, ${panel.place.y + 1})` }
    OptionGroupDivider {}
    TransformOptions { drawing: panel.drawing }
    OptionGroupDivider {}
    FillButton { drawing: panel.drawing }
    OptionGroupDivider {}
    PutDownOptions { drawing: panel.drawing; accent: panel.accent }
}

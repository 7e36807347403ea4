import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The options of the adjust tool.
OptionPanel {
    id: panel

    required property Drawing drawing
    readonly property CanvasSelection selection: drawing.selection

    function giveUp() {
        if (selection.isPlaced) {
            FloatingGuard.settle(drawing)
            return
        }
        const question = {
            title: Texts.translate("toolOptCancelAdjustTitle"),
            message: Texts.translate("toolOptCancelAdjustDesc"),
            confirmLabel: Texts.translate("toolOptUndo")
        }
        Layers.confirm(question, () => selection.putBack())
    }

    symbol: "open_with"

    OptionLabel {
        width: Math.max(54, Math.ceil(implicitWidth)) // or the others would change lines while the cells move
        text: `(${panel.selection.place.x + 1}, ${panel.selection.place.y + 1})`
    }
    OptionGroupDivider {}
    TransformOptions { drawing: panel.drawing }
    OptionGroupDivider {}
    FillButton { drawing: panel.drawing }
    OptionGroupDivider {}
    OptionGroup {
        PutDownButton { drawing: panel.drawing }
        OptionChip {
            icon.name: panel.selection.isPlaced ? "delete_outline" : "undo"
            text: Texts.translate(panel.selection.isPlaced ? "discardFloatingConfirm" : "toolOptUndo")
            inkColor: panel.selection.isPlaced ? WorkspaceColors.inkOf(scheme.danger) : scheme.textSecondary
            onClicked: panel.giveUp()
        }
    }
}

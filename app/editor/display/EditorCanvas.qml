import QtQuick
import Tessellane.Canvas
import Tessellane.Components

// The canvas of the open document. It has the keyboard while no control has it.
CanvasView {
    function nameOf(cell: var): string {
        if (cell === undefined)
            return Texts.translate("canvasDefaultName")
        const place = {column: cell.x + 1, row: cell.y + 1, color: markedColor}
        return Texts.translate(markedColor ? "canvasMarkedCell" : "canvasMarkedEmptyCell", place)
    }

    focus: true
    activeFocusOnTab: true
    tools: Tools
    display: CanvasDisplay
    Accessible.role: Accessible.Canvas
    Accessible.name: nameOf(markedCell)
    Accessible.description: [`${drawing.size.width}×${drawing.size.height}`,
                             Texts.translate("libraryColorCount", {count: drawing.colors.length}),
                             Texts.translate("canvasKeys")].join(", ")
    Accessible.focusable: true
    Speech.text: Accessible.name
}

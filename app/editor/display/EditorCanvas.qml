import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The canvas of the open document. It has the keyboard while no control has it.
CanvasView {
    focus: true
    activeFocusOnTab: true
    tools: Tools
    display: CanvasDisplay
    Accessible.role: Accessible.Canvas
    Accessible.name: Texts.translate("canvasDefaultName")
    Accessible.description: `${drawing.size.width}×${drawing.size.height}, `
                            + Texts.translate("libraryColorCount", {count: drawing.colors.length})
    Accessible.focusable: true
}

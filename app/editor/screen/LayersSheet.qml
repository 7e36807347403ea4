import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The layers, for windows without a place for them.
BottomSheet {
    id: sheet

    required property Drawing drawing

    title: Texts.translate("editorLayers")
    hasCloseButton: true

    LayersPanel {
        x: -12 // its buttons begin where the title does
        width: parent.width + 24
        height: Math.max(190, Math.min(0.52 * sheet.windowHeight - 50, 410))
        drawing: sheet.drawing
    }
}

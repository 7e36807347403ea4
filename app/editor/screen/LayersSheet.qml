import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The layers, for windows without a place for them.
BottomSheet {
    id: sheet

    required property Drawing drawing
    readonly property real wantedHeight: Math.max(240, Math.min(0.52 * windowHeight, 460))

    title: Texts.translate("editorLayers")
    hasCloseButton: true
    barrierColor: "#61000000"

    LayersPanel {
        width: parent.width
        height: Math.min(sheet.wantedHeight, Math.max(180, sheet.windowHeight - 24)) - 95 // without the head of the sheet
        drawing: sheet.drawing
    }
}

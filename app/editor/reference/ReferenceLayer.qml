import QtQuick
import Tessellane.Canvas
import Tessellane.Editor

// The reference picture on the canvas, where it moves and grows with the cells. It lets the pointer through.
Item {
    id: layer

    required property CanvasView view
    readonly property var reference: ReferenceImageStore.state

    anchors.fill: view
    clip: true

    Loader {
        x: layer.view.origin.x + layer.reference.canvasOffsetX * layer.view.cellSide
        y: layer.view.origin.y + layer.reference.canvasOffsetY * layer.view.cellSide
        width: layer.reference.canvasWidth * layer.view.cellSide
        height: layer.reference.canvasHeight * layer.view.cellSide
        active: layer.reference.visible && layer.reference.displayMode === "canvas"
        sourceComponent: ReferencePicture {}
    }
}

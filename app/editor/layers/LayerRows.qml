import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// Dragging a row by its picture moves the layer.
SortableList {
    id: list

    required property Drawing drawing

    readonly property alias activeOpacity: layers.activeOpacity

    function nameAt(index: int): string {
        return layers.nameAt(index)
    }

    function showActiveLayer() {
        currentIndex = drawing?.activeLayerIndex ?? -1 // the page may be closing
        positionViewAtIndex(currentIndex, ListView.Contain)
    }

    rowHeight: 46
    implicitHeight: layers.count * rowHeight + bottomMargin // the view may learn of a new layer while its height changes
    onMoved: (from, to) => drawing.moveLayer(from, to)

    model: LayerList {
        id: layers
        drawing: list.visible ? list.drawing : null // nobody paints thumbnails that nobody sees
        onDrawingChanged: soon.restart()
    }
    Timer { id: soon; interval: 0; onTriggered: list.showActiveLayer() }

    delegate: LayerRow { view: list }
}

import QtQuick
import QtQuick.Templates as T
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// Dragging a row by its picture moves the layer. The arrow keys lead from row to row.
ListView {
    id: list

    required property Drawing drawing
    readonly property real rowHeight: 46

    readonly property alias activeOpacity: layers.activeOpacity

    // The row under way, and where in the view its pointer is.
    property int dragged: -1
    property bool rowsMakeWay: false
    property real grabbedAt: 0
    property real pointerY: 0
    readonly property real draggedTop: {
        const top = pointerY - grabbedAt + contentY - originY
        return Math.max(0, Math.min(top, (count - 1) * rowHeight))
    }
    readonly property int target: Math.round(draggedTop / rowHeight)

    // How far a row stands from its place to make way for the dragged one.
    function shiftOf(index: int): real {
        if (dragged < 0)
            return 0
        if (index === dragged)
            return draggedTop - index * rowHeight
        return index > dragged && index <= target ? -rowHeight : index < dragged && index >= target ? rowHeight : 0
    }

    function drag(index: int, at: real, pointer: real) {
        grabbedAt = at
        pointerY = pointer
        focusRow(index, Qt.MouseFocusReason) // so the row stays there when it scrolls out of sight
        dragged = index
        rowsMakeWay = true
    }

    function putBack() {
        rowsMakeWay = false
        dragged = -1
    }

    function drop() {
        const from = dragged
        const to = target
        putBack()
        if (from >= 0)
            drawing.moveLayer(from, to)
    }

    function nameAt(index: int): string {
        return layers.nameAt(index)
    }

    function showActiveLayer() {
        currentIndex = drawing?.activeLayerIndex ?? -1 // the page may be closing
        positionViewAtIndex(currentIndex, ListView.Contain)
    }

    function focusRow(index: int, reason: int) {
        if (index < 0 || index >= count)
            return
        positionViewAtIndex(index, ListView.Contain) // rows out of sight don't exist
        itemAtIndex(index).forceActiveFocus(reason)
    }

    implicitHeight: count * rowHeight + bottomMargin
    boundsBehavior: Flickable.StopAtBounds
    interactive: contentHeight + bottomMargin > height
    clip: interactive
    cacheBuffer: 0 // a row is made in no time, but may not be in the making when the view goes

    T.ScrollBar.vertical: ThinScrollBar {}

    model: LayerList {
        id: layers
        drawing: list.visible ? list.drawing : null // nobody paints thumbnails that nobody sees
        onDrawingChanged: soon.restart()
    }
    Timer { id: soon; interval: 0; onTriggered: list.showActiveLayer() }

    delegate: LayerRow {
        width: list.width
        height: list.rowHeight
        view: list
    }

    // Rows out of sight come near when a layer is held at the edge.
    Timer {
        readonly property real speed: list.pointerY < 24 ? -10 : list.pointerY > list.height - 24 ? 10 : 0

        interval: 16
        repeat: true
        running: list.dragged >= 0 && list.interactive && speed !== 0
        onTriggered: {
            const end = list.originY + list.contentHeight + list.bottomMargin - list.height
            list.contentY = Math.max(list.originY, Math.min(list.contentY + speed, end))
        }
    }
}

import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// A list that the user sorts: its delegates are SortableRows, with a SortHandle in each. Only rows in sight exist, so it
// may hold thousands. The arrow keys lead from row to row.
ListView {
    id: list

    required property real rowHeight
    // Between it and the edge where its scroll bar lies.
    property real margin: 0

    // The row under way, and where in the view its pointer is.
    property int dragged: -1
    property bool rowsMakeWay: false
    property point grabbedAt
    property point pointer
    readonly property real draggedTop: {
        const top = pointer.y - grabbedAt.y + contentY - originY
        return Math.max(0, Math.min(top, (count - 1) * rowHeight))
    }
    readonly property int target: Math.round(draggedTop / rowHeight)

    // The model has to move the row at once.
    signal moved(from: int, to: int)

    // How far a row stands from its place to make way for the dragged one.
    function shiftOf(index: int): real {
        if (dragged < 0)
            return 0
        if (index === dragged)
            return draggedTop - index * rowHeight
        return index > dragged && index <= target ? -rowHeight : index < dragged && index >= target ? rowHeight : 0
    }

    function drag(index: int, at: point, where: point) {
        grabbedAt = at
        pointer = where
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
        if (from >= 0 && from !== to)
            moveRow(from, to)
    }

    function moveByKey(from: int, to: int) {
        currentIndex = from // so the row stays there however far it goes
        moveRow(from, to)
    }

    function moveRow(from: int, to: int) {
        moved(from, to)
        forceLayout()
        positionViewAtIndex(to, ListView.Contain)
    }

    function focusRow(index: int, reason: int) {
        if (index < 0 || index >= count)
            return
        positionViewAtIndex(index, ListView.Contain) // rows out of sight don't exist
        itemAtIndex(index).forceActiveFocus(reason)
    }

    boundsBehavior: Flickable.StopAtBounds
    interactive: contentHeight + bottomMargin > height
    clip: interactive
    cacheBuffer: 0 // a row is made in no time, but may not be in the making when the view goes
    onCountChanged: putBack() // another row may stand there now

    T.ScrollBar.vertical: ThinScrollBar {
        parent: list.parent // or it would be cut
        anchors { right: list.right; rightMargin: -list.margin; top: list.top; bottom: list.bottom }
    }

    // A row whose place is out of sight is not drawn, not even while it is dragged.
    ShaderEffectSource {
        parent: list
        visible: list.interactive && list.dragged >= 0
        z: 1
        y: list.draggedTop + list.originY - list.contentY
        width: list.width
        height: list.rowHeight
        sourceItem: visible ? list.itemAtIndex(list.dragged) : null
        hideSource: true
    }

    // Rows out of sight come near when one is held at the edge: slowly first, but a long list must have an end.
    Timer {
        readonly property int way: list.pointer.y < 24 ? -1 : list.pointer.y > list.height - 24 ? 1 : 0
        property real speed

        interval: 16
        repeat: true
        running: list.dragged >= 0 && list.interactive && way !== 0
        onRunningChanged: speed = 10
        onTriggered: {
            const end = list.originY + list.contentHeight + list.bottomMargin - list.height
            speed = Math.min(1.03 * speed, Math.max(10, list.contentHeight / 200))
            list.contentY = Math.max(list.originY, Math.min(list.contentY + way * speed, end))
        }
    }
}

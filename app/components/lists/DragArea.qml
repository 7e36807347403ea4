import QtQuick

// Where the mouse or a finger takes a row of a SortableList, or a photo of a PhotoGrid.
MouseArea {
    id: area

    // What is dragged: it has an index and a view.
    required property Item row
    readonly property Item view: row.view
    // A finger scrolls the page unless it rests here for a moment. Without this, it drags at once.
    property bool scrolls: false
    property point grabbedAt
    property bool isClick: true

    function drag(mouse: var) {
        view.drag(row.index, grabbedAt, mapToItem(view, mouse.x, mouse.y))
        isClick = view.dragged < 0
    }

    anchors.fill: parent

    onPressed: mouse => {
        preventStealing = !scrolls || mouse.source === Qt.MouseEventNotSynthesized
        grabbedAt = mapToItem(row, mouse.x, mouse.y)
        isClick = true
    }
    onPressAndHold: mouse => {
        if (!preventStealing) {
            preventStealing = true
            drag(mouse)
        }
    }
    onPositionChanged: mouse => {
        const here = mapToItem(row, mouse.x, mouse.y)
        const way = Math.max(Math.abs(here.x - grabbedAt.x), Math.abs(here.y - grabbedAt.y))
        if (!isClick)
            view.pointer = mapToItem(view, mouse.x, mouse.y)
        else if (preventStealing && way >= Application.styleHints.startDragDistance)
            drag(mouse)
        isClick = view.dragged < 0
    }
    onReleased: view.drop()
    onCanceled: view.putBack()
}

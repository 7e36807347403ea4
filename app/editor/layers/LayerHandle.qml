import QtQuick
import Tessellane.Canvas
import Tessellane.Components

// The picture of a layer. Dragging it, or the arrow keys, moves the layer in the list.
BareButton {
    id: handle

    required property var thumbnail
    required property Item row
    readonly property ListView view: row.view

    function moveBy(way: int) {
        view.drawing.moveLayer(row.index, row.index + way)
        view.forceLayout() // the list gives the keyboard to the whole row then
        forceActiveFocus(Qt.TabFocusReason)
    }

    text: Texts.translate("editorDragToReorder")
    focusRadius: 7
    hoverEnabled: true
    Keys.onUpPressed: moveBy(-1)
    Keys.onDownPressed: moveBy(1)
    onClicked: row.clicked()

    contentItem: Checkerboard {
        implicitWidth: 34
        implicitHeight: 34
        radius: 4
        cellSize: 4
        firstColor: CanvasDisplay.ground[0]
        secondColor: CanvasDisplay.ground[1]

        PictureView {
            anchors.fill: parent
            radius: 4
            image: handle.thumbnail
        }
    }

    MouseArea {
        property real grabbedAt: 0
        property bool isClick: true

        anchors.fill: parent
        preventStealing: true // else the list would scroll

        onPressed: mouse => {
            grabbedAt = mapToItem(handle.row, mouse.x, mouse.y).y
            isClick = true
        }
        onPositionChanged: mouse => {
            const way = mapToItem(handle.row, mouse.x, mouse.y).y - grabbedAt
            const pointer = mapToItem(handle.view, mouse.x, mouse.y).y
            if (!isClick)
                handle.view.pointerY = pointer
            else if (Math.abs(way) >= Application.styleHints.startDragDistance)
                handle.view.drag(handle.row.index, grabbedAt, pointer)
            isClick = handle.view.dragged < 0
        }
        onReleased: handle.view.drop()
        onCanceled: handle.view.putBack()
        onClicked: if (isClick) handle.clicked()
    }
}

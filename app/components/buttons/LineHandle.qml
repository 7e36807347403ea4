import QtQuick
import Tessellane.Components

// Moves a line that the user has laid across a board, by dragging or with the arrow keys. The board gives it its look.
BareButton {
    id: handle

    required property bool isVertical
    // In cells, and where that is in the view.
    required property real position
    required property real place
    required property real cellSide
    // Where the board can be seen. Handles of lines elsewhere would lie over other things.
    required property rect free
    readonly property bool isDragged: grip.pressed

    signal moved(position: real)

    function moveBy(cells: int, mayMove: bool) {
        if (mayMove)
            moved(position + cells)
    }

    // Whoever moves the line out of sight can still bring it back.
    visible: isDragged || activeFocus || (isVertical ? place >= free.left && place <= free.right
                                                     : place >= free.top && place <= free.bottom)
    Keys.onLeftPressed: moveBy(-1, isVertical)
    Keys.onRightPressed: moveBy(1, isVertical)
    Keys.onUpPressed: moveBy(-1, !isVertical)
    Keys.onDownPressed: moveBy(1, !isVertical)

    MouseArea {
        id: grip

        property real grabbedAt: 0
        property real positionBefore: 0

        function along(mouse: var): real {
            const position = mapToItem(handle.parent, mouse.x, mouse.y)
            return handle.isVertical ? position.x : position.y
        }

        anchors.fill: parent
        preventStealing: true
        cursorShape: handle.isVertical ? Qt.SplitHCursor : Qt.SplitVCursor
        onPressed: mouse => {
            grabbedAt = along(mouse)
            positionBefore = handle.position
        }
        onPositionChanged: mouse => handle.moved(positionBefore + (along(mouse) - grabbedAt) / handle.cellSide)
    }
}

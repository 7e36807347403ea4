import QtQuick
import Tessellane.Components

// The squared board behind a page of the block kit.
Rectangle {
    id: board

    // Where its squares begin, so that all that hangs at the margin of the page begins on a line.
    property real start: 0
    readonly property real cellSize: 24

    anchors.fill: parent
    color: BlockColors.board

    Repeater {
        model: Math.ceil(board.width / board.cellSize)
        Rectangle {
            required property int index
            x: board.start % board.cellSize + index * board.cellSize
            width: 1
            height: board.height
            color: BlockColors.boardLine
        }
    }
    Repeater {
        model: Math.ceil(board.height / board.cellSize)
        Rectangle {
            required property int index
            y: index * board.cellSize
            width: board.width
            height: 1
            color: BlockColors.boardLine
        }
    }
}

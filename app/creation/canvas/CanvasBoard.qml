import QtQuick
import Tessellane.Components

// The shape of a canvas: a small pegboard with a heart of beads.
Item {
    id: board

    required property size canvas
    readonly property real ratio: canvas.width / canvas.height
    readonly property real pegsPerCell: 12 / Math.max(canvas.width, canvas.height)
    readonly property int columns: Math.max(2, Math.round(canvas.width * pegsPerCell))
    readonly property int rows: Math.max(2, Math.round(canvas.height * pegsPerCell))

    // As large as fits with some room around it; too small a board stays empty.
    readonly property int heartSize: Math.min(Math.ceil(columns / 2) - 2, rows - 5)

    function isInHeart(index: int): bool {
        const fromMiddle = Math.abs(2 * (index % columns) + 1 - columns) // in half cells
        const edge = 2 * heartSize + (columns % 2 === 0 ? 1 : 0)
        const row = Math.floor(index / columns) - Math.floor((rows - heartSize - 3) / 2)
        return row === 0 ? fromMiddle > 1 && fromMiddle < edge
                         : row > 0 && fromMiddle <= edge - 2 * Math.max(0, row - 2)
    }

    implicitWidth: 112
    implicitHeight: 112

    Surface {
        anchors.centerIn: parent
        width: board.width * Math.max(0.36, Math.min(1, board.ratio))
        height: board.height * Math.max(0.36, Math.min(1, 1 / board.ratio))
        radius: 10
        color: AppColors.cardBackground
        borderWidth: 1
        borderColor: AppColors.border

        Grid {
            id: pegs
            anchors { fill: parent; margins: 5 }
            columns: board.columns

            Repeater {
                model: board.columns * board.rows

                Item {
                    id: peg

                    required property int index
                    readonly property bool hasBead: board.isInHeart(index)

                    width: pegs.width / board.columns
                    height: pegs.height / board.rows

                    Bead {
                        anchors.centerIn: parent
                        size: Math.min(peg.width, peg.height) * (peg.hasBead ? 0.95 : 0.4)
                        color: peg.hasBead ? AppColors.pink : AppColors.border
                        hole: peg.hasBead ? AppColors.cardBackground : color
                    }
                }
            }
        }
    }
}

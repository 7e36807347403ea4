import QtQuick
import Tessellane.Components

// The shape of a canvas: a small checkerboard with a heart of beads.
Item {
    id: board

    required property size canvas
    readonly property real tilesPerCell: 12 / Math.max(canvas.width, canvas.height)
    readonly property int columns: Math.max(2, Math.round(canvas.width * tilesPerCell))
    readonly property int rows: Math.max(2, Math.round(canvas.height * tilesPerCell))
    readonly property int tileSize: Math.floor(width / 12)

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

    Checkerboard {
        anchors.centerIn: parent
        width: board.columns * board.tileSize
        height: board.rows * board.tileSize
        cellSize: board.tileSize
        radius: 6
        firstColor: Theme.shade("white", "#3D3554")
        secondColor: Theme.shade("#F1EBFA", "#2E2742")

        Repeater {
            model: board.columns * board.rows

            Bead {
                required property int index

                x: index % board.columns * board.tileSize
                y: Math.floor(index / board.columns) * board.tileSize
                visible: board.isInHeart(index)
                size: board.tileSize
                color: AppColors.pink
                hole: Theme.shade("white", "#3D3554")
            }
        }
    }
}

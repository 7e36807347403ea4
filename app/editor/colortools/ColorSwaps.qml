import QtQuick
import Tessellane.Components
import Tessellane.Editor

// The colours that a tool can swap. A press on one asks for what takes its place.
SwatchGrid {
    id: grid

    required property ColorSwapTool tool
    // What stands at the foot of the question: a way to keep the colour, or to forget the choice.
    property bool canKeep: false

    function ask(tile: ColorTile) {
        const place = tile.index
        const popover = Layers.open("Tessellane.Editor/ColorPopover", {
            parent: tile, tool, source: tile.modelData, canKeep, isKept: tile.isKept,
            canClear: !canKeep && Boolean(tile.target)
        }, answer => {
            if (!answer)
                return
            if (answer.isCleared)
                tool.clear(place)
            else if (answer.bead)
                tool.takeBead(place, answer.bead)
            else
                tool.takeFromDrawing(place, answer.index)
        })
        popover.isKeptChanged.connect(() => tool.keep(place, popover.isKept))
    }

    height: Math.min(Math.ceil(count / perLine) * cellHeight, Math.max(3 * cellHeight, Window.height - 480))
    interactive: contentHeight > height
    model: tool.colors
    cellWidth: Math.floor(width / Math.max(1, Math.floor(width / 66)))
    cellHeight: 78

    delegate: ColorTile {
        width: grid.cellWidth
        height: grid.cellHeight
        padding: 4
        canChange: true
        onClicked: grid.ask(this)
    }
}

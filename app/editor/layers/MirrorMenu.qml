pragma Singleton
import QtQuick
import Tessellane.Canvas
import Tessellane.Components

// Offers to mirror a layer or the whole canvas, at a button.
QtObject {
    function open(button: Item, drawing: Drawing, above = true) {
        const choices = [
            {target: "toolOptCurrentLayer", way: "toolOptFlipHorizontal", run: () => drawing.flipLayer(Qt.Horizontal)},
            {target: "toolOptCurrentLayer", way: "toolOptFlipVertical", run: () => drawing.flipLayer(Qt.Vertical)},
            {target: "voziruroWholeCanvas", way: "toolOptFlipHorizontal", run: () => drawing.flipCanvas(Qt.Horizontal)},
            {target: "voziruroWholeCanvas", way: "toolOptFlipVertical", run: () => drawing.flipCanvas(Qt.Vertical)}
        ]
        const entries = choices.map(({target, way}, value) => (
            {value, label: `${Texts.translate(target)} · ${Texts.translate(way)}`}))
        // Cells that were cut out would later go back to where they were before.
        const menu = {parent: button, scheme: button.scheme, above, maximumWidth: 320, entries}
        Layers.open("Tessellane.Components/PopupMenu", menu,
                    value => { if (value !== undefined) FloatingGuard.settle(drawing, choices[value].run) })
    }
}

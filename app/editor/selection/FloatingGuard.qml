pragma Singleton
import QtQuick
import Tessellane.Canvas
import Tessellane.Components

// Stands before everything that leaves no place for cells that float, such as another tool or a pasted motif.
QtObject {
    // Runs next() once nothing floats any more. Cells that were cut out go back to their layer; others would vanish, so
    // the user decides.
    function settle(drawing: Drawing, next = () => {}) {
        const selection = drawing.selection
        if (!selection.isPlaced) {
            if (selection.isFloating)
                Layers.showToast(Texts.translate("floatingPutBackHint"))
            selection.putBack()
            next()
            return
        }
        Layers.open("Tessellane.Editor/FloatingDialog", {}, answer => {
            if (answer === "putDown")
                selection.apply()
            else if (answer === "giveUp")
                selection.putBack()
            if (answer && !selection.isFloating) // the layer may be locked
                next()
        })
    }

    // Those for cells that float keep them in hand, and the AI leaves them alone until it begins.
    function takeTool(drawing: Drawing, tool: string, next = () => {}) {
        const take = () => { Tools.change({tool}); next() }
        if (["select", "adjust", "ai"].includes(tool))
            take()
        else
            settle(drawing, take)
    }

    function toggleViewControls(drawing: Drawing) {
        if (Tools.showsViewControls)
            Tools.showsViewControls = false
        else
            settle(drawing, () => Tools.showsViewControls = true)
    }
}

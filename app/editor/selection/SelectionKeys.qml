import QtQuick
import Tessellane.Canvas
import Tessellane.Editor

// What keys do with the cells that are chosen or float.
Item {
    id: keys

    required property Drawing drawing
    required property CanvasView view
    readonly property CanvasSelection selection: drawing.selection
    readonly property bool isFloating: selection.isFloating
    readonly property var ways: ({
        [Qt.Key_Left]: [-1, 0],
        [Qt.Key_Right]: [1, 0],
        [Qt.Key_Up]: [0, -1],
        [Qt.Key_Down]: [0, 1]
    })

    // Each answers whether there was something to do.
    function chooseAll(): bool {
        if (isFloating)
            return false
        if (Tools.settings.selectMode === "region") {
            selection.leaveRegion()
            Tools.change({selectMode: "element"})
        }
        Tools.change({tool: "select"})
        selection.chooseAll()
        view.unmark() // so that the arrows move what is chosen
        return true
    }
    function move(way: var, step: int): bool {
        if (view.markedCell !== undefined) // the arrows move that
            return false
        if (!isFloating && selection.hasCells && Tools.settings.tool === "select")
            selection.cutOut()
        if (isFloating)
            selection.moveBy(way[0] * step, way[1] * step)
        return isFloating
    }
    function putDown(): bool {
        if (!isFloating)
            return false
        selection.apply()
        return true
    }
    function letGo(): bool {
        if (view.abandonStroke())
            return true
        if (isFloating)
            FloatingGuard.settle(drawing)
        else if (selection.hasCells)
            selection.chooseNone()
        else if (!view.activeFocus)
            // From the tools and colours, which are many stops away.
            view.forceActiveFocus(Window.activeFocusItem?.focusReason ?? Qt.OtherFocusReason)
        else
            return false
        return true
    }
    function erase(): bool {
        const hasCells = isFloating || selection.hasCells
        selection.clear()
        return hasCells
    }
    function leaveField(event: var): bool {
        if (event.key === Qt.Key_Escape)
            view.forceActiveFocus()
        return event.key === Qt.Key_Escape
    }
    function run(event: var): bool {
        if (Window.activeFocusItem instanceof TextInput) // which has no use for the key
            return leaveField(event)
        if (event.matches(StandardKey.SelectAll))
            return chooseAll()
        const modifiers = event.modifiers & ~Qt.KeypadModifier
        if (event.key in ways && !(modifiers & ~Qt.ShiftModifier))
            // A key that is held asks a locked layer for its cells only once.
            return (isFloating || !event.isAutoRepeat) && move(ways[event.key], modifiers ? 10 : 1)
        if (modifiers || event.isAutoRepeat)
            return false
        switch (event.key) {
        case Qt.Key_Return:
        case Qt.Key_Enter:
            return putDown()
        case Qt.Key_Escape:
            return letGo()
        case Qt.Key_Delete:
        case Qt.Key_Backspace:
            return erase()
        }
        return false
    }

    Keys.onPressed: event => event.accepted = run(event)
    Keys.onReleased: event => {
        if (event.key in ways && isFloating && !event.isAutoRepeat)
            drawing.endStep()
    }

    // The button that let them float is gone.
    onIsFloatingChanged: if (isFloating) view.forceActiveFocus()
}

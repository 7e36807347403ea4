import QtQuick
import Tessellane.Components

// Where the name of a layer is written, in place of the name. Leaving it keeps what was written, but for Escape.
TextInputField {
    id: field

    property bool isDone: false

    signal written(name: string)
    signal closed()

    function finish(name: string) {
        if (isDone) // it loses the keyboard when it closes
            return
        isDone = true
        if (name !== "")
            written(name)
        Qt.callLater(closed) // the keyboard must not be on its way from or to a field that is gone
    }

    size: 12
    padding: 5
    Accessible.name: Texts.translate("editorRenameLayer")
    Component.onCompleted: {
        selectAll()
        forceActiveFocus()
    }
    Keys.onEscapePressed: finish("")
    Keys.onReturnPressed: finish(text.trim()) // else the row would hear of the key as well
    Keys.onEnterPressed: finish(text.trim())
    onEditingFinished: finish(text.trim())
}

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
        closed()
    }

    size: 12
    padding: 5
    Accessible.name: Texts.translate("editorRenameLayer")
    Component.onCompleted: {
        selectAll()
        forceActiveFocus()
    }
    Keys.onEscapePressed: finish("")
    onEditingFinished: finish(text.trim())
}

import QtQuick
import Tessellane.Components

// Asks how a palette shall be called. Answers with the name.
InputDialog {
    id: dialog

    property alias name: field.text
    readonly property string written: field.text.trim()

    title: Texts.translate("paletteCreate")
    confirmText: Texts.translate("editorSave")
    canConfirm: written !== ""
    onConfirmed: closeWith(written)

    TextInputField {
        id: field
        width: parent.width
        focus: true
        selectsOnFocus: true
        lengthLimit: 60
        placeholderText: Texts.translate("paletteShareNameHint")
        Accessible.name: placeholderText
    }
}

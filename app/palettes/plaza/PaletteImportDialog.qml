import QtQuick
import Tessellane.Components

// Asks for the number that people give each other for a palette. Answers with it.
InputDialog {
    id: dialog

    readonly property real number: /^\s*\d+\s*$/.test(field.text) ? Number(field.text) : 0

    title: Texts.translate("paletteImportAction")
    confirmText: Texts.translate("paletteImportConfirm")
    canConfirm: number > 0
    onConfirmed: closeWith(number)

    TextInputField {
        id: field
        width: parent.width
        focus: true
        lengthLimit: 12
        inputMethodHints: Qt.ImhDigitsOnly
        placeholderText: Texts.translate("paletteImportIdHint")
        Accessible.name: placeholderText
    }
}

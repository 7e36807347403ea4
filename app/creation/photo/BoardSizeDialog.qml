import QtQuick
import Tessellane.Components

// Asks how many beads the longer side of a pattern has. Answers with the number.
InputDialog {
    id: dialog

    required property int boardSize

    preferredWidth: 320
    title: Texts.translate("imageToPixelCustomSizeTitle")
    confirmText: Texts.translate("imageToPixelCustomSizeApply")
    onConfirmed: if (field.check()) closeWith(Number(field.text))

    NumberField {
        id: field
        smallest: 24
        largest: 200
        width: parent.width
        label: Texts.translate("imageToPixelBoardSize")
        text: dialog.boardSize
        placeholderText: smallest + " - " + largest
        focus: true
    }
}

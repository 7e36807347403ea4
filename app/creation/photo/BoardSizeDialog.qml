import QtQuick
import Tessellane.Components

// Asks how many beads the longer side of a pattern has. Answers with the number.
LayerDialog {
    id: dialog

    required property int boardSize
    required property string label
    required property string applyLabel

    readonly property var range: ({min: 24, max: 200})

    function applyBoardSize() {
        const boardSize = Number(field.text)
        if (boardSize >= range.min && boardSize <= range.max)
            closeWith(boardSize)
        else
            field.errorText = Texts.translate("createCanvasRange", range)
    }

    preferredWidth: 320
    radius: 16
    defaultAction: applyButton
    actions: [
        TextButton {
            text: Texts.translate("cancel")
            onClicked: dialog.close()
        },
        FilledButton {
            id: applyButton
            text: dialog.applyLabel
            textWeight: 700
            onClicked: dialog.applyBoardSize()
        }
    ]

    TextInputField {
        id: field
        width: parent.width
        label: dialog.label
        text: dialog.boardSize
        placeholderText: dialog.range.min + " - " + dialog.range.max
        inputMethodHints: Qt.ImhDigitsOnly
        lengthLimit: 3
        selectsOnFocus: true
        focus: true
        filter: text => text.replace(/\D/g, "")
        onTextChanged: errorText = ""
    }
}

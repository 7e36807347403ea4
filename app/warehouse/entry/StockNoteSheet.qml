import QtQuick
import Tessellane.Components

// Answers with what the user wants to remember of the beads that come or go.
BottomSheet {
    id: sheet

    property bool isStockIn: true
    property string note

    title: Texts.translate(isStockIn ? "beadStockInNote" : "beadStockOutNote")
    hasCloseButton: true
    onOpened: field.forceActiveFocus()

    TextBox {
        id: field
        width: parent.width
        fewestLines: 1
        placeholderText: Texts.translate(sheet.isStockIn ? "beadStockNoteLimit" : "beadStockNoteHint")
        text: sheet.note
        Component.onCompleted: cursorPosition = length
    }
    Item { width: 1; height: 16 }
    FilledButton {
        width: parent.width
        height: 48
        text: Texts.translate("editorConfirm")
        textWeight: 700
        onClicked: sheet.closeWith(field.text)
    }
}

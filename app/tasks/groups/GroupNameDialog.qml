import QtQuick
import Tessellane.Components

// Asks for the name of a group of bead tasks, and a note. Answers with {name, note}.
InputDialog {
    id: dialog

    // Absent for a new one.
    property var group
    // All that there are: no two share a name.
    required property var groups

    function check(): bool {
        const name = nameField.text.trim().toLowerCase()
        const isTaken = groups.some(other => other.id !== group?.id && other.name.toLowerCase() === name)
        nameField.errorText = isTaken ? Texts.translate("beadTaskGroupNameExists") : ""
        return !isTaken
    }

    title: Texts.translate(group ? "beadTaskEditGroup" : "beadTaskNewGroup")
    confirmText: Texts.translate(group ? "editorSave" : "libraryCreate")
    contentSpacing: 12
    canConfirm: nameField.text.trim() !== ""
    onOpened: nameField.forceActiveFocus(Qt.TabFocusReason)
    onConfirmed: if (check()) closeWith({name: nameField.text.trim(), note: noteField.text.trim()})

    TextInputField {
        id: nameField
        width: parent.width
        label: Texts.translate("beadTaskGroupName")
        lengthLimit: Math.max(40, dialog.group?.name.length ?? 0)
        text: dialog.group?.name ?? ""
        onTextEdited: errorText = ""
    }
    TextBox {
        id: noteField
        width: parent.width
        fewestLines: 2
        lengthLimit: Math.max(200, dialog.group?.note.length ?? 0)
        placeholderText: Texts.translate("beadTaskNoteOptional")
        text: dialog.group?.note ?? ""
    }
}

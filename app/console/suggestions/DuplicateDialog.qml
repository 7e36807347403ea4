import QtQuick
import Tessellane.Components

// Asks for the number of the suggestion that another one repeats.
InputDialog {
    id: dialog

    required property var decision
    required property var entry
    property string subject
    property string failure
    property var written

    readonly property int target: Number(field.text)

    title: Texts.translate(decision.title)
    confirmText: Texts.translate(decision.label)
    contentSpacing: 12
    loss: field.text === String(written ?? "") ? "" : "formLeaveHint"
    canConfirm: target > 0 && target !== entry.id
    onConfirmed: closeWith(target)

    Label {
        width: parent.width
        text: dialog.subject
        font.weight: 700
        wrapMode: Text.Wrap
    }
    TextInputField {
        id: field
        width: parent.width
        focus: true
        placeholderText: Texts.translate(dialog.decision.hint)
        inputMethodHints: Qt.ImhDigitsOnly
        lengthLimit: 9
        filter: text => text.replace(/\D/g, "")
        text: dialog.written ?? ""
    }
}

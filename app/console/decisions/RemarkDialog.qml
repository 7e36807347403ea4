import QtQuick
import Tessellane.Components

// Asks for what a moderator wants to say to his decision, which may be nothing unless that `needsRemark`. Answers with
// the text, or with another `outcome` where there is more to say.
InputDialog {
    id: dialog

    required property var decision
    required property var entry
    // The key of a text that tells why the last try has failed.
    property string failure
    property var written
    readonly property string notice: failure || decision.warning
    property alias remark: field.text
    property var outcome: remark
    // Names the entry, so that nobody decides on the wrong one.
    property string subject
    property string firstLine: subject
    property string firstOutcome

    title: Texts.translate(decision.title)
    confirmText: Texts.translate(decision.confirmation || decision.label)
    canConfirm: !decision.needsRemark || remark.trim() !== ""
    preferredWidth: 460
    contentSpacing: 12
    loss: JSON.stringify(outcome) === firstOutcome ? "" : "formLeaveHint"
    Component.onCompleted: firstOutcome = JSON.stringify(outcome)
    onConfirmed: closeWith(outcome)

    Label {
        width: parent.width
        text: dialog.firstLine
        font.weight: 700
        wrapMode: Text.Wrap
    }
    Notice {
        width: parent.width
        visible: text !== ""
        text: dialog.notice ? Texts.translate(dialog.notice) : ""
        tone: dialog.failure ? AppColors.danger : AppColors.warning
    }
    TextBox {
        id: field
        width: parent.width
        focus: true
        fewestLines: 4
        lengthLimit: dialog.decision.longestRemark
        text: dialog.written ?? ""
        placeholderText: Texts.translate(dialog.decision.hint)
        Keys.onPressed: event => {
            event.accepted = event.modifiers & Qt.ControlModifier
                && [Qt.Key_Return, Qt.Key_Enter].includes(event.key)
            if (event.accepted && dialog.canConfirm)
                dialog.confirmed()
        }
    }
}

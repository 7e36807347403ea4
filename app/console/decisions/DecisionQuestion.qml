import Tessellane.Components

// Asks whether a decision shall come about that needs no remark.
ConfirmDialog {
    required property var decision
    required property var entry
    property string subject
    // A RemarkDialog shows these.
    property string failure
    property var written

    title: Texts.translate(decision.title)
    message: Texts.translate(decision.hint, {title: subject})
    confirmLabel: Texts.translate(decision.label)
    destructive: decision.look === "severe"
}

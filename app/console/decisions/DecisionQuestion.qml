import Tessellane.Components

// Asks whether a decision shall come about that needs no remark.
ConfirmDialog {
    required property var decision
    required property var entry
    property string heading
    property string hint
    // What the hint can name.
    property var names: ({title: entry.title || "#" + entry.id})
    // A RemarkDialog shows these.
    property string warning
    property string failure
    property var written

    title: Texts.translate(heading)
    message: Texts.translate(hint, names)
    confirmLabel: Texts.translate(decision.label)
    destructive: decision.look === "severe"
}

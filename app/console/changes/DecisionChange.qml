import Tessellane.Components
import Tessellane.Console

// Asks before a decision changes something for everybody, and shows what.
ChangeQuestion {
    required property var decision
    required property var entry
    property string heading
    property string hint
    // What the hint can name.
    property var names: ({title: entry.title})
    // A RemarkDialog shows these.
    property string warning
    property string failure
    property var written

    title: Texts.translate(heading)
    message: Texts.translate(hint, names)
    confirmLabel: Texts.translate(decision.label)
    isSevere: decision.look === "severe"
    changes: []
}

import Tessellane.Components
import Tessellane.Console

// Asks before a decision changes something for everybody, and shows what.
ChangeQuestion {
    required property var decision
    required property var entry
    property string subject
    // What the hint can name.
    property var names: ({title: subject})
    // A RemarkDialog shows these.
    property string failure
    property var written

    title: Texts.translate(decision.title)
    message: Texts.translate(decision.hint, names)
    confirmLabel: Texts.translate(decision.label)
    isSevere: decision.look === "severe"
    changes: []
}

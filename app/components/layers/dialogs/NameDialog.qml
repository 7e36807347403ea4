import QtQuick
import Tessellane.Components

// Asks for a name. Answers with it, without blanks around it.
InputDialog {
    id: dialog

    property alias name: field.text
    property alias hint: field.placeholderText
    property alias lengthLimit: field.lengthLimit
    property alias trailing: field.trailing
    property alias rule: field.rule
    readonly property alias written: field.written

    canConfirm: field.canBeTaken
    onConfirmed: if (!isLeaving && field.check()) closeWith(written)

    NameField {
        id: field
        width: parent.width
        focus: true
        readOnly: dialog.isLeaving // the rule may have gone
        Accessible.name: placeholderText || dialog.title
    }
}

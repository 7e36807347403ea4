import QtQuick
import Tessellane.Components

// Asks for a name. Answers with it, without blanks around it.
InputDialog {
    id: dialog

    property alias name: field.text
    property alias hint: field.placeholderText
    property alias lengthLimit: field.lengthLimit
    property alias trailing: field.trailing
    // A NameRule, which tells what is wrong with a name. Without one, any will do.
    property var rule
    readonly property string written: field.text.trim()

    function check(): bool {
        if (isLeaving) // the rule may have gone
            return false
        const problem = rule?.problemOf(field.text)
        field.errorText = problem ? Texts.translate(problem) : ""
        return !problem
    }

    canConfirm: rule ? field.errorText === "" : written !== ""
    onConfirmed: if (check()) closeWith(written)

    TextInputField {
        id: field
        width: parent.width
        focus: true
        selectsOnFocus: true
        Accessible.name: placeholderText || dialog.title
        onTextEdited: dialog.check()
    }
}

import QtQuick
import Tessellane.Components

// Takes a name, without blanks around it.
TextInputField {
    id: field

    // A NameRule, which tells what is wrong with a name. Without one, any will do.
    property var rule
    readonly property string written: text.trim()
    readonly property bool canBeTaken: rule ? errorText === "" : written !== ""

    function check(): bool {
        const problem = rule?.problemOf(text)
        errorText = problem ? Texts.translate(problem) : ""
        return !problem
    }

    selectsOnFocus: true
    onTextEdited: check()
}

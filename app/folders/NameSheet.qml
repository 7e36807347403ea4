import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// Asks for the name of a folder or a pattern. Answers with the name, without blanks around it.
BottomSheet {
    id: sheet

    property alias name: field.text
    property alias hint: field.placeholderText
    property alias lengthLimit: field.lengthLimit
    property alias confirmLabel: confirmButton.text
    // A NameRule.
    property var rule

    function check(): bool {
        if (isLeaving) // the rule may have gone
            return false
        const problem = rule.problemOf(field.text)
        field.errorText = problem ? Texts.translate(problem) : ""
        return !problem
    }
    function submit() {
        if (check())
            closeWith(field.text.trim())
    }

    onOpened: {
        field.forceActiveFocus()
        field.selectAll()
    }

    TextInputField {
        id: field
        width: parent.width
        onTextEdited: sheet.check()
        onAccepted: sheet.submit()
    }
    footer: RowLayout {
        spacing: 10

        OutlinedButton {
            Layout.fillWidth: true
            Layout.preferredWidth: 1 // as wide as the other one
            text: Texts.translate("cancel")
            onClicked: sheet.close()
        }
        FilledButton {
            id: confirmButton
            Layout.fillWidth: true
            Layout.preferredWidth: 1
            textWeight: 700
            enabled: field.errorText === ""
            onClicked: sheet.submit()
        }
    }
}

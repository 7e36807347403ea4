import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// Asks for the name of a folder. Answers with it, without blanks around it.
BottomSheet {
    id: sheet

    property alias name: field.text
    property alias hint: field.placeholderText
    property alias lengthLimit: field.lengthLimit
    property alias rule: field.rule
    property alias confirmText: confirmButton.text

    symbol: "create_new_folder"
    radius: 28
    isPersonal: true
    defaultAction: confirmButton
    footer: RowLayout {
        spacing: 10

        OutlinedButton {
            Layout.fillWidth: true
            Layout.preferredWidth: 1
            implicitHeight: 46
            text: Texts.translate("cancel")
            onClicked: sheet.leave()
        }
        FilledButton {
            id: confirmButton
            Layout.fillWidth: true
            Layout.preferredWidth: 1
            implicitHeight: 46
            textWeight: 700
            enabled: field.canBeTaken
            onClicked: if (!sheet.isLeaving && field.check()) sheet.closeWith(field.written)
        }
    }

    NameField {
        id: field
        width: parent.width
        focus: true
        readOnly: sheet.isLeaving // the rule may have gone
        Accessible.name: placeholderText || sheet.title
    }
}

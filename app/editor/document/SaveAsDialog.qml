import QtQuick
import Tessellane.Components

// Asks how a file shall be called. Answers with the name, without its ending.
LayerDialog {
    id: dialog

    property alias name: field.text
    readonly property string written: field.text.trim()

    title: Texts.translate("editorExportFile")
    radius: 16
    contentSpacing: 8
    defaultAction: confirmButton
    onOpened: field.forceActiveFocus()
    actions: [
        TextButton {
            text: Texts.translate("editorCancel")
            onClicked: dialog.close()
        },
        FilledButton {
            id: confirmButton
            enabled: dialog.written !== ""
            text: Texts.translate("editorExportMenu")
            textWeight: 700
            onClicked: dialog.closeWith(dialog.written)
        }
    ]

    TextInputField {
        id: field
        width: parent.width
        selectsOnFocus: true
        lengthLimit: 100
        Accessible.name: dialog.title
        trailing: Label {
            rightPadding: 12
            text: ".pxa"
            color: AppColors.textSecondary
        }
    }
    Label {
        width: parent.width
        text: dialog.written === "" ? Texts.translate("editorNameCannotBeEmpty")
                                    : Texts.translate("editorSaveAsHint", {name: dialog.written})
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
}

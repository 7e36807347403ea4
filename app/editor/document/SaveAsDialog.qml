import QtQuick
import Tessellane.Components

// Asks how a file shall be called. Answers with the name, without its ending.
InputDialog {
    id: dialog

    property alias name: field.text
    readonly property string written: field.text.trim()

    title: Texts.translate("editorExportFile")
    contentSpacing: 8
    confirmText: Texts.translate("editorExportMenu")
    canConfirm: written !== ""
    onConfirmed: closeWith(written)

    TextInputField {
        id: field
        width: parent.width
        focus: true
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

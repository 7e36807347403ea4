import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// Asks what becomes of unsaved changes. Answers "save" or "discard", or nothing to stay.
LayerDialog {
    id: dialog

    title: Texts.translate("exitConfirmTitle")
    radius: 16
    // A press beside it is no answer.
    dismissible: false
    closePolicy: T.Popup.CloseOnEscape
    defaultAction: saveButton
    actions: [
        TextButton {
            text: Texts.translate("exitConfirmDiscard")
            inkColor: AppColors.danger
            onClicked: dialog.closeWith("discard")
        },
        TextButton {
            text: Texts.translate("editorCancel")
            onClicked: dialog.close()
        },
        FilledButton {
            id: saveButton
            text: Texts.translate("exitConfirmSave")
            textWeight: 700
            onClicked: dialog.closeWith("save")
        }
    ]

    Label {
        width: parent.width
        text: Texts.translate("exitConfirmContent")
        size: 14
        leading: 1.5
        color: AppColors.textPrimary
        wrapMode: Text.Wrap
    }
}

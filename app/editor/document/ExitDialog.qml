import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// Asks what becomes of unsaved changes. Answers "save" or "discard", or nothing to stay.
LayerDialog {
    id: dialog

    // What the pattern is called: it may lie below the page that the user sees.
    property string name
    // From when the library has what stays without saving. Undefined when it has nothing.
    property var savedAt

    title: Texts.translate("exitConfirmTitle", {name})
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
            text: Texts.translate("cancel")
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
        text: Texts.translate("exitConfirmContent") + "\n" + (dialog.savedAt
            ? Texts.translate("exitConfirmSavedAt", {time: Texts.time(dialog.savedAt)})
            : Texts.translate("exitConfirmNeverSaved"))
        size: 14
        leading: 1.5
        color: AppColors.textPrimary
        wrapMode: Text.Wrap
    }
}

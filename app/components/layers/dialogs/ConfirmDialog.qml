import QtQuick
import Tessellane.Components

// Answers true only when the user confirms.
LayerDialog {
    id: dialog

    property string message
    property string confirmLabel: Texts.translate("confirm")
    property string cancelLabel: Texts.translate("cancel")
    // What cannot be undone gets a red button that Enter doesn't press by itself.
    property bool destructive: false

    defaultAction: destructive ? null : confirmButton
    actions: [
        TextButton {
            text: dialog.cancelLabel
            onClicked: dialog.closeWith(false)
        },
        FilledButton {
            id: confirmButton
            text: dialog.confirmLabel
            textWeight: 700
            color: dialog.destructive ? AppColors.danger : AppColors.accent
            onClicked: dialog.closeWith(true)
        }
    ]

    Label {
        width: parent.width
        visible: text !== ""
        text: dialog.message
        size: 14
        leading: 1.5
        wrapMode: Text.Wrap
    }
}

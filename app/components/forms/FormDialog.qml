import QtQuick
import Tessellane.Components

// A dialog for a Form. It stays open until the server has taken that, and closes with the answer.
LayerDialog {
    id: dialog

    property string sendLabel: Texts.translate("profileSave")
    property alias canSend: sendButton.enabled

    preferredWidth: 440
    radius: 20
    contentSpacing: 14
    contentEnabled: !sendButton.loading
    defaultAction: sendButton
    actions: [
        TextButton {
            text: Texts.translate("cancel")
            enabled: !sendButton.loading // what is on its way can't be stopped
            onClicked: dialog.leave()
        },
        FilledButton {
            id: sendButton
            text: dialog.sendLabel
            textWeight: 700
            loading: dialog.form?.sending.running ?? false
            onClicked: dialog.form.submit()
        }
    ]

    onAboutToShow: form.forgetFailure() // of the time before
    Connections {
        target: dialog.form
        function onSucceeded(answer) { dialog.closeWith(answer) }
    }
}

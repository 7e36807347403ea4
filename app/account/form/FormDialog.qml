import QtQuick
import Tessellane.Components
import Tessellane.Account

// Holds an AccountForm of the page below, and stays open until the server has taken it. Then it answers true.
LayerDialog {
    id: dialog

    required property AccountForm form
    property string sendLabel: Texts.translate("profileSave")
    readonly property bool sending: form?.sending.running ?? false

    function send() {
        if (!sending)
            form.submit()
    }

    preferredWidth: 440
    radius: 20
    contentSpacing: 14
    dismissible: !sending
    actions: [
        TextButton {
            text: Texts.translate("cancel")
            enabled: !dialog.sending
            onClicked: dialog.close()
        },
        FilledButton {
            text: dialog.sendLabel
            textWeight: 700
            loading: dialog.sending
            onClicked: dialog.send()
        }
    ]

    onAboutToShow: form.forgetFailure() // of the time before
    Connections {
        target: dialog.form
        function onSucceeded() { dialog.closeWith(true) }
    }
}

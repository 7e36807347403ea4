import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// Asks whether the works that were here before the account shall go into its cloud. Answers true or false, or nothing to
// leave everything as it is.
LayerDialog {
    id: dialog

    property int count

    title: Texts.translate("syncIncludeWorksTitle")
    preferredWidth: 500
    // A press beside it is no answer.
    closePolicy: T.Popup.CloseOnEscape
    defaultAction: uploadButton
    actions: [
        TextButton {
            text: Texts.translate("cancel")
            onClicked: dialog.close()
        },
        TextButton {
            text: Texts.translate("syncIncludeWorksNot")
            onClicked: dialog.closeWith(false)
        },
        FilledButton {
            id: uploadButton
            text: Texts.translate("syncIncludeWorksAction")
            textWeight: 700
            onClicked: dialog.closeWith(true)
        }
    ]

    Label {
        width: parent.width
        text: Texts.translate("syncIncludeWorksMessage", {count: dialog.count})
        size: 14
        leading: 1.5
        wrapMode: Text.Wrap
    }
}

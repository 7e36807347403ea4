import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// Lets the author of an artwork change its texts and what others may do with it. It stays open until that has arrived.
LayerDialog {
    id: dialog

    required property var artwork
    readonly property bool isSending: entries.sending.running

    title: Texts.translate("artworkActionQuickEdit")
    preferredWidth: 480
    radius: 20
    dismissible: !entries.isEdited && !isSending // a press beside it takes nobody's texts
    actions: [
        TextButton {
            text: Texts.translate("cancel")
            enabled: !dialog.isSending
            onClicked: dialog.close()
        },
        FilledButton {
            text: Texts.translate("artworkQuickEditSave")
            textWeight: 700
            loading: dialog.isSending
            onClicked: entries.save()
        }
    ]

    QuickEdit {
        id: entries
        artwork: dialog.artwork
        onSaved: dialog.closeWith(true)
    }
    Column {
        width: parent.width
        enabled: !dialog.isSending
        spacing: 12

        ArtworkTexts { width: parent.width; form: entries }
        UsageRules { width: parent.width; form: entries }
    }
}

import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// Lets the author of an artwork change its texts and what others may do with it.
FormDialog {
    id: dialog

    required property var artwork

    title: Texts.translate("artworkActionQuickEdit")
    preferredWidth: 480
    sendLabel: Texts.translate("artworkQuickEditSave")
    form: QuickEdit {
        id: entries
        artwork: dialog.artwork
    }

    ArtworkTexts { width: parent.width }
    UsageRules { width: parent.width; form: entries }
}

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
    Column {
        width: parent.width
        spacing: 8

        DownloadRule { form: entries }
        UsageRule { name: "allowBlueprint" }
        UsageRule { name: "allowColoring" }
        UsageRule { name: "allowRepost"; visible: !entries.isDerived }
    }
}

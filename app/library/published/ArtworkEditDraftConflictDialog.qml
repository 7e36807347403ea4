import QtQuick
import Tessellane.Components

// Asks which version of an artwork to go on with. Answers "keepLocal" or "useCloud".
LayerDialog {
    id: dialog

    title: Texts.translate("artworkEditDraftConflictTitle")
    contentSpacing: 12
    actions: TextButton {
        text: Texts.translate("cancel")
        onClicked: dialog.close()
    }

    Label {
        width: parent.width
        text: Texts.translate("artworkEditDraftConflictMessage")
        size: 14
        leading: 1.5
        wrapMode: Text.Wrap
    }
    OptionCard {
        width: parent.width
        icon.name: "edit_note"
        text: Texts.translate("artworkEditDraftConflictKeepLocal")
        description: Texts.translate("artworkEditDraftConflictKeepLocalDesc")
        color: AppColors.accent
        onClicked: dialog.closeWith("keepLocal")
    }
    OptionCard {
        width: parent.width
        icon.name: "cloud_download"
        text: Texts.translate("artworkEditDraftConflictUseCloud")
        description: Texts.translate("artworkEditDraftConflictUseCloudDesc")
        onClicked: dialog.closeWith("useCloud")
    }
}

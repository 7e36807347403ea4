import QtQuick
import Tessellane.Components

// Offers ways to tell the program of the beads at home. Answers with the mode in which the stock is entered.
LayerDialog {
    id: dialog

    title: Texts.translate("beadInvOnboardingTitle")
    dismissible: false
    radius: 24
    contentSpacing: 10
    preferredWidth: 440
    actions: TextButton {
        text: Texts.translate("beadInvSkipOnboarding")
        onClicked: dialog.close()
    }

    component Heading: Label {
        width: parent.width
        size: 13
        font.weight: 700
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }

    Heading { text: Texts.translate("beadInvOnboardingNew") }
    OptionCard {
        width: parent.width
        focus: true
        icon.name: "workspace_premium"
        text: Texts.translate("beadInvOnboardingNewAction")
        description: Texts.translate("beadInvOnboardingNewDesc")
        color: AppColors.accent
        onClicked: dialog.closeWith(3)
    }
    Heading { topPadding: 8; text: Texts.translate("beadInvOnboardingOld") }
    OptionCard {
        width: parent.width
        icon.name: "upload_file"
        text: Texts.translate("beadInvFileImport")
        description: Texts.translate("beadInvCsvImport")
        onClicked: dialog.closeWith(2)
    }
    OptionCard {
        width: parent.width
        icon.name: "edit"
        text: Texts.translate("beadInvManualAdd")
        description: Texts.translate("beadInvManualAddDesc")
        onClicked: dialog.closeWith(1)
    }
}

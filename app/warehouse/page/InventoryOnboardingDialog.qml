import QtQuick
import QtQuick.Layouts
import QtQuick.Templates as T
import Tessellane.Components

// Offers ways to tell the program of the beads at home. Answers with the mode in which the stock is entered.
LayerDialog {
    id: dialog

    title: Texts.translate("beadInvOnboardingTitle")
    dismissible: false
    closePolicy: T.Popup.CloseOnEscape
    radius: 24
    contentSpacing: 10
    preferredWidth: 500
    actions: TextButton {
        text: Texts.translate("beadInvSkipOnboarding")
        onClicked: dialog.close()
    }

    component Heading: RowLayout {
        property alias symbol: icon.name
        property alias text: label.text

        width: parent.width
        spacing: 8

        Icon { id: icon; size: 18; color: AppColors.textSecondary }
        Label {
            id: label
            Layout.fillWidth: true
            size: 13
            font.weight: 700
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }

    Heading { symbol: "inventory_2"; text: Texts.translate("beadInvOnboardingNew") }
    OptionCard {
        width: parent.width
        focus: true
        icon.name: "workspace_premium"
        text: Texts.translate("beadInvOnboardingNewAction")
        description: Texts.translate("beadInvOnboardingNewDesc")
        color: AppColors.accent
        onClicked: dialog.closeWith(3)
    }
    Item { width: 1; height: 1 }
    Heading { symbol: "layers"; text: Texts.translate("beadInvOnboardingOld") }
    GridLayout {
        width: parent.width
        columns: width >= 360 ? 2 : 1
        columnSpacing: 10
        rowSpacing: 10

        OptionCard {
            Layout.fillWidth: true
            Layout.fillHeight: true
            Layout.preferredWidth: 100
            icon.name: "upload_file"
            text: Texts.translate("beadInvFileImport")
            description: Texts.translate("beadInvCsvImport")
            onClicked: dialog.closeWith(2)
        }
        OptionCard {
            Layout.fillWidth: true
            Layout.fillHeight: true
            Layout.preferredWidth: 100
            icon.name: "edit"
            text: Texts.translate("beadInvManualAdd")
            description: Texts.translate("beadInvManualAddDesc")
            onClicked: dialog.closeWith(1)
        }
    }
}

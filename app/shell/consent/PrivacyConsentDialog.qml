import QtQuick
import Tessellane.Components
import Tessellane.Settings
import Tessellane.Shell

// Asks for consent to what the program does with the user's data. Answers true or false; there is no other way out.
LayerDialog {
    id: dialog

    preferredWidth: 400
    radius: 18
    dismissible: false
    contentSpacing: 14
    title: Texts.translate("privacyConsentTitle")
    defaultAction: acceptButton
    actions: [
        OutlinedButton {
            text: Texts.translate("privacyConsentReject")
            onClicked: dialog.closeWith(false)
        },
        FilledButton {
            id: acceptButton
            text: Texts.translate("privacyConsentAccept")
            onClicked: dialog.closeWith(true)
        }
    ]

    TonalButton {
        icon.name: "translate"
        text: Language.nativeName
        Accessible.description: Texts.translate("settingsLanguage")
        onClicked: QuickSettings.chooseLanguage()
    }
    Label {
        width: parent.width
        text: Texts.translate("privacyConsentIntro")
        leading: 1.5
        wrapMode: Text.Wrap
    }
    Surface {
        width: parent.width
        height: items.height + 28
        radius: 12
        color: AppColors.panelBackground

        ConsentItems {
            id: items
            x: 14
            y: 14
            width: parent.width - 28
        }
    }
    Label {
        width: parent.width
        text: Texts.translate("privacyConsentRead")
        leading: 1.55
        wrapMode: Text.Wrap
    }
    PrivacyLinks { x: -12 } // their texts begin where the others do
}

import QtQuick
import Tessellane.Components
import Tessellane.Account

// Answers true only when the user agrees to the terms.
LayerDialog {
    id: dialog

    title: Texts.translate("eulaConsentTitle")
    radius: 20
    dismissible: false
    contentSpacing: 16
    defaultAction: agreeButton
    actions: [
        TextButton {
            text: Texts.translate("eulaConsentDisagree")
            onClicked: dialog.closeWith(false)
        },
        FilledButton {
            id: agreeButton
            text: Texts.translate("eulaConsentAgree")
            textWeight: 700
            onClicked: dialog.closeWith(true)
        }
    ]

    Label {
        width: parent.width
        text: Texts.translate("eulaConsentDesc")
        leading: 1.55
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    Surface {
        width: parent.width
        height: links.height
        radius: 12
        color: AppColors.panelBackground

        Column {
            id: links
            width: parent.width

            WebPageRow {
                width: parent.width
                icon.name: "article"
                text: Texts.translate("authTermsOfService")
                onClicked: WebPages.openOfficial("terms")
            }
            Divider { x: 12; width: parent.width - 24 }
            WebPageRow {
                width: parent.width
                icon.name: "shield"
                text: Texts.translate("authPrivacyPolicy")
                onClicked: WebPages.openOfficial("privacy")
            }
        }
    }
}

import QtQuick
import Tessellane.Components
import Tessellane.Account

// Tells what gets lost with the account, before it can be deleted.
Page {
    id: page

    function askOnceMore() {
        const question = {
            title: Texts.translate("deleteAccountConfirmDialogTitle"),
            message: Texts.translate("deleteAccountConfirmDialogContent"),
            confirmLabel: Texts.translate("deleteAccountConfirmDialogAction"),
            destructive: true
        }
        Layers.confirm(question, () => deletion.deleteAccount())
    }

    title: Texts.translate("deleteAccountTitle")
    foot: Surface {
        width: parent.width
        height: decision.height + 28
        color: AppColors.cardBackground
        shadows: Shadow { color: AppColors.cardShadow; y: -2; blur: 16 }

        Column {
            id: decision
            x: page.margin
            y: 14
            width: parent.width - 2 * x
            spacing: 12

            CheckBox {
                id: agreement
                width: parent.width
                caption: text
                text: Texts.translate("deleteAccountAgreement")
                onClicked: checked = !checked
            }
            FilledButton {
                width: parent.width
                implicitHeight: 48
                color: AppColors.danger
                textWeight: 700
                text: deletion.secondsToWait > 0
                    ? Texts.translate("deleteAccountCountdown", {seconds: deletion.secondsToWait})
                    : Texts.translate("deleteAccountButton")
                enabled: agreement.checked && deletion.secondsToWait === 0
                loading: deletion.deleting.running
                onClicked: page.askOnceMore()
            }
        }
    }

    AccountDeletion {
        id: deletion
        // The page below may be about the account, too.
        onSucceeded: if (page.enabled) Router.goHome()
    }

    ColumnPane {
        Row {
            spacing: 16

            Icon {
                id: warning
                anchors.verticalCenter: parent.verticalCenter
                name: "warning"
                size: 40
                color: AppColors.danger
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                width: page.width - 2 * page.margin - warning.width - parent.spacing
                text: Texts.translate("deleteAccountSubtitle")
                leading: 1.6
                wrapMode: Text.Wrap
            }
        }
        Card {
            width: parent.width
            height: losses.height + 36

            Column {
                id: losses
                x: 18
                y: 18
                width: parent.width - 2 * x
                spacing: 10

                Row {
                    spacing: 6

                    Icon {
                        anchors.verticalCenter: parent.verticalCenter
                        name: "delete"
                        size: 18
                        color: AppColors.textPrimary
                    }
                    Label {
                        text: Texts.translate("deleteAccountConsequencesTitle")
                        font.weight: 600
                    }
                }
                BulletList {
                    width: parent.width
                    texts: [
                        Texts.translate("deleteAccountConsequenceArtworks"),
                        Texts.translate("deleteAccountConsequenceCollections"),
                        Texts.translate("deleteAccountConsequenceComments"),
                        Texts.translate("deleteAccountConsequenceLikes"),
                        Texts.translate("deleteAccountConsequenceFavorites"),
                        Texts.translate("deleteAccountConsequenceFollows"),
                        Texts.translate("deleteAccountConsequenceNotifications"),
                        Texts.translate("deleteAccountConsequenceTitles"),
                        Texts.translate("deleteAccountConsequenceInspirations"),
                        Texts.translate("deleteAccountConsequenceFiles"),
                        Texts.translate("deleteAccountConsequenceThirdParty")
                    ]
                }
            }
        }
        Notice {
            width: parent.width
            text: Texts.translate("deleteAccountIrreversibleWarning")
            message.font.weight: 600
            message.color: AppColors.danger
        }
    }
}

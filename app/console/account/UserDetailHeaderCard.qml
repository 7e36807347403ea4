import QtQuick
import QtQuick.Layouts
import Tessellane.Account
import Tessellane.Components
import Tessellane.Console

// Whose account it is, and from where he has last signed in.
Card {
    id: card

    required property var detail // an AccountDetail
    readonly property var user: detail.user
    readonly property var login: detail.latestLogin

    signal creditsWanted()

    implicitHeight: column.height + 32

    component Tag: ToneLabel { visible: text !== ""; textSize: 11 }

    Column {
        id: column
        x: 16
        y: 16
        width: parent.width - 32
        spacing: 12

        Item {
            width: parent.width
            height: Math.max(face.height, names.height)

            UserAvatar { id: face; implicitWidth: 64; user: card.user }
            Column {
                id: names
                anchors { left: face.right; leftMargin: 14; right: parent.right; verticalCenter: parent.verticalCenter }
                spacing: 4

                Label {
                    width: parent.width
                    text: card.user.nickname || card.user.username
                    size: 18
                    font.weight: 800
                    wrapMode: Text.Wrap
                }
                Flow {
                    width: parent.width
                    spacing: 6

                    Tag {
                        readonly property bool isBanned: card.user.status === 2

                        text: Texts.translate(isBanned ? "adminBanned" : "adminAccountFine")
                        tone: isBanned ? AppColors.danger : AppColors.success
                    }
                    Tag {
                        text: card.user.role === 1 ? "" : AccountLooks.roleText(card.user.role)
                        tone: AccountLooks.adminTone
                    }
                }
                SelectableLabel {
                    width: parent.width
                    activeFocusOnTab: false
                    text: ["@" + card.user.username, "ID " + card.user.publicId,
                           card.user.email ? Texts.translate("adminEmail", {email: card.user.email})
                                           : Texts.translate("adminNoEmail")].join(" · ")
                    size: 13
                    color: AppColors.textSecondary
                }
            }
        }
        Label {
            width: parent.width
            text: Texts.translate("adminUserCounts", {
                works: card.user.workCount, likes: card.user.likeCount,
                time: ReviewLooks.formatAdminDateTime(card.user.createdAt)
            })
            size: 12
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
        GridLayout {
            width: parent.width
            columns: width < 480 ? 1 : 2
            columnSpacing: 10
            rowSpacing: 10

            BareButton {
                Layout.fillWidth: true
                Layout.preferredWidth: 1 // both are as wide
                Layout.fillHeight: true
                implicitHeight: 64
                focusRadius: 14
                text: Texts.translate("adminPresentCredits")
                Accessible.description: credits.text
                background: Rectangle { radius: 12; color: AppColors.tint(AppColors.warning) }
                contentItem: Item {
                    Icon {
                        id: coin
                        x: 14
                        anchors.verticalCenter: parent.verticalCenter
                        name: "monetization_on"
                        size: 24
                        color: AppColors.warning
                    }
                    Column {
                        anchors { left: coin.right; leftMargin: 12; verticalCenter: parent.verticalCenter }

                        Label { text: Texts.translate("adminPresentCredits"); size: 12; color: AppColors.textSecondary }
                        Label {
                            id: credits
                            text: Texts.formatThousands(card.detail.creditBalance)
                            size: 18
                            font.weight: 800
                            color: AppColors.warning
                        }
                    }
                    Icon {
                        anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
                        name: "chevron_right"
                        size: 20
                        color: AppColors.textSecondary
                    }
                }
                onClicked: card.creditsWanted()
            }
            Rectangle {
                Layout.fillWidth: true
                Layout.preferredWidth: 1
                implicitHeight: 64
                radius: 12
                color: AppColors.panelBackground

                Column {
                    x: 14
                    anchors.verticalCenter: parent.verticalCenter
                    width: parent.width - 28
                    spacing: 4

                    Label { text: Texts.translate("adminLatestClient"); size: 12; color: AppColors.textSecondary }
                    Row {
                        spacing: 8

                        PlatformTag { platform: card.login?.platform ?? "" }
                        Label {
                            anchors.verticalCenter: parent.verticalCenter
                            text: card.login?.appVersion ? "v" + card.login.appVersion : ""
                            size: 13
                        }
                    }
                }
            }
        }
        LoginFacts { width: parent.width; login: card.login; logs: card.detail.loginLogs }
    }
}

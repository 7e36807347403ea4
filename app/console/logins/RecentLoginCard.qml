import QtQuick
import Tessellane.Account
import Tessellane.Components
import Tessellane.Console

// Somebody's last sign-in. It leads to his account.
PressableCard {
    id: card

    required property var modelData // a RecentLoginUser
    readonly property string address: modelData.lastLoginIp.split(",")[0].trim()

    function timeOf(time: string): string { return ReviewLooks.formatAdminDateTime(time, true, true) }

    enabled: modelData.userUuid !== ""
    focusRadius: 19
    text: modelData.nickname || modelData.username || Texts.translate("adminNoName")
    Accessible.description: [account.text, login.text, active.text, platform.text, ...program.facts]
        .filter(Boolean).join("\n")

    component Line: Label {
        width: words.width
        visible: text !== ""
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }

    contentItem: Card {
        implicitHeight: Math.max(face.height, words.height) + 28

        UserAvatar { id: face; x: 14; y: 14; implicitWidth: 48; user: card.modelData }
        Column {
            id: words
            anchors {
                left: face.right; leftMargin: 12
                right: arrow.left; rightMargin: 8
                verticalCenter: parent.verticalCenter
            }
            spacing: 5

            Item {
                width: parent.width
                height: name.height

                Label {
                    id: name
                    anchors.verticalCenter: parent.verticalCenter
                    width: Math.min(implicitWidth, parent.width - (admin.visible ? admin.width + 6 : 0))
                    text: card.text
                    size: 15
                    font.weight: 700
                    elide: Text.ElideRight
                }
                ToneLabel {
                    id: admin
                    anchors { left: name.right; leftMargin: 6; verticalCenter: parent.verticalCenter }
                    visible: card.modelData.role === 2
                    text: Texts.translate("adminLoginsAdmin")
                    textSize: 10
                    tone: AccountLooks.adminTone
                }
            }
            Line {
                id: account
                text: [card.modelData.username ? "@" + card.modelData.username : Texts.translate("adminNoUsername"),
                       card.modelData.publicId !== undefined ? "ID:" + card.modelData.publicId : ""]
                    .filter(Boolean).join(" · ")
            }
            Line {
                id: login
                text: Texts.translate("adminLoginsLatest", {value: card.timeOf(card.modelData.lastLoginAt)})
                color: AppColors.textPrimary
            }
            Line {
                id: active
                text: card.modelData.lastActiveAt
                    ? Texts.translate("adminLoginsActive", {value: card.timeOf(card.modelData.lastActiveAt)}) : ""
            }
            Row {
                width: parent.width
                spacing: 6

                PlatformTag { id: platform; platform: card.modelData.lastLoginPlatform }
                FactChips {
                    id: program
                    width: parent.width - platform.width - 6
                    textSize: 11
                    facts: [card.modelData.lastLoginVersion ? "v" + card.modelData.lastLoginVersion : "", card.address]
                }
            }
        }
        Icon {
            id: arrow
            anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
            visible: card.enabled
            name: "chevron_right"
            size: 20
            color: AppColors.textSecondary
        }
    }
}

import QtQuick
import QtQuick.Layouts
import Tessellane.Components

// What an invitation brings to both.
Card {
    id: card

    property int ownReward: 0
    property int friendsReward: 0

    component Line: RowLayout {
        property alias symbol: icon.symbol
        property alias tone: icon.tone
        property alias text: label.text

        width: parent.width
        spacing: 10

        IconBadge { id: icon }
        Label { id: label; Layout.fillWidth: true; wrapMode: Text.Wrap }
    }

    implicitHeight: column.height + 32
    radius: 20

    Column {
        id: column
        x: 18
        y: 16
        width: parent.width - 2 * x
        spacing: 12

        RowLayout {
            width: parent.width
            spacing: 12

            IconBadge { implicitWidth: 42; implicitHeight: 42; radius: 13; symbol: "card_giftcard" }
            ColumnLayout {
                spacing: 2

                Label {
                    Layout.fillWidth: true
                    text: Texts.translate("inviteCreditRewardTitle")
                    size: 16
                    font.weight: 800
                    wrapMode: Text.Wrap
                    Accessible.role: Accessible.Heading
                }
                Label {
                    Layout.fillWidth: true
                    text: Texts.translate("inviteHeroSubtitle", {count: card.friendsReward})
                    size: 12.5
                    color: AppColors.textSecondary
                    wrapMode: Text.Wrap
                }
            }
        }
        Line {
            symbol: "person_add"
            text: Texts.translate("inviteCreditRewardInviter", {count: card.ownReward})
        }
        Line {
            symbol: "celebration"
            tone: AppColors.success
            text: Texts.translate("inviteCreditRewardInvitee", {count: card.friendsReward})
        }
        Notice {
            width: parent.width
            symbol: "emoji_events"
            tone: AppColors.warning
            text: Texts.translate("inviteAchievementHint")
        }
        Label {
            width: parent.width
            text: Texts.translate("inviteCreditRewardNote")
            size: 12
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
}

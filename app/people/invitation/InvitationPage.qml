import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.People

// Lets the user invite others, and shows who has come.
Page {
    id: page

    readonly property string code: invitation.code.value ?? ""
    readonly property string link: code ? WebPages.linkInto("/register?inviteCode=" + encodeURIComponent(code)) : ""

    function share() {
        Layers.open("Tessellane.Components/CopyTextDialog",
                    {title: Texts.translate("inviteShareTitle"), text: Texts.translate("inviteShareText", {code, link})})
    }

    Ground.isPaper: true
    ground: WarmBackdrop { anchors.fill: parent }
    title: Texts.translate("inviteSidebarEntry")

    Invitation { id: invitation }

    ListPane {
        list: invitation.invitees

        header: Column {
            readonly property var stats: invitation.stats.value

            spacing: 12
            bottomPadding: 12

            InviteCodeCard {
                width: parent.width
                code: page.code
                link: page.link
                loading: invitation.code.loading
                reward: parent.stats?.inviteeReward ?? 30
                onShareWanted: page.share()
            }
            InviteRewards {
                width: parent.width
                ownReward: parent.stats?.inviterReward ?? 30
                friendsReward: parent.stats?.inviteeReward ?? 30
            }
            Item { width: 1; height: 1 }
            DecoratedSectionHeading { width: parent.width; text: Texts.translate("inviteStatsTitle") }
            InviteFigures { width: parent.width; stats: parent.stats }
            Item { width: 1; height: 1 }
            RowLayout {
                width: parent.width
                spacing: 12

                DecoratedSectionHeading { Layout.fillWidth: true; text: Texts.translate("inviteRecordsTitle") }
                ToneLabel {
                    readonly property int count: invitation.stats.value?.totalInvites ?? 0

                    visible: count > 0
                    text: Texts.translate("inviteRecordsCount", {count})
                }
            }
        }
        delegate: InviteeRow { day: invitation.dayOf(modelData) }
        emptyView: EmptyStateView {
            icon: "group_add"
            title: Texts.translate("inviteEmptyTitle")
            subtitle: Texts.translate("inviteEmptySubtitle")
            actionText: page.code ? Texts.translate("inviteShareNow") : ""
            onAction: page.share()
        }
    }
}

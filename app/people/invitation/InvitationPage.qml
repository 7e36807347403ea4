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

    title: Texts.translate("inviteSidebarEntry")

    Invitation { id: invitation }

    WarmBackdrop { anchors.fill: parent }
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
            SectionTitle { topPadding: 8; text: Texts.translate("inviteStatsTitle"); size: 18 }
            InviteFigures { width: parent.width; stats: parent.stats }
            RowLayout {
                width: parent.width
                spacing: 12

                SectionTitle {
                    Layout.fillWidth: true
                    topPadding: 8
                    text: Texts.translate("inviteRecordsTitle")
                    size: 18
                }
                ToneLabel {
                    readonly property int count: invitation.stats.value?.totalInvites ?? 0

                    Layout.alignment: Qt.AlignBottom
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

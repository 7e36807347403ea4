import QtQuick
import QtQuick.Layouts
import Tessellane.Api
import Tessellane.Artwork
import Tessellane.Community
import Tessellane.Components

// Who gave most to a work, and the way to give something oneself.
DetailSection {
    id: section

    required property var artwork
    readonly property bool isOwner: artwork.userUuid === Auth.uuid
    readonly property var leaders: tips.leaders.value
    readonly property color tone: Theme.shade("#B8442F", "#F09A85")

    function give() { ArtworkActions.run("tip", artwork) }

    ArtworkTips { id: tips; artworkId: section.artwork.id }

    RowLayout {
        width: parent.width
        visible: Boolean(section.leaders?.length)
        spacing: 8

        DetailHeading {
            Layout.fillWidth: true
            symbol: "volunteer_activism"
            text: Texts.translate("tipLeaderboardTitle")
        }
        TonalButton {
            visible: !section.isOwner
            implicitHeight: 36
            icon.name: "favorite"
            color: section.tone
            fillColor: AppColors.tint(section.tone)
            text: Texts.translate("tipGive")
            onClicked: section.give()
        }
    }
    Loader {
        width: parent.width
        sourceComponent: section.leaders ? (section.leaders.length > 0 ? ranking : nobody)
                         : tips.leaders.loading ? waiting : failed
    }

    Component {
        id: ranking
        Column {
            spacing: 8

            Repeater {
                model: section.leaders
                TipLeaderRow { width: parent?.width ?? 0; showsTimes: true }
            }
        }
    }
    Component {
        id: nobody
        EmptyStateView {
            icon: "favorite_border"
            tone: section.tone
            title: Texts.translate("tipEmptyTitle")
            subtitle: Texts.translate(section.isOwner ? "tipEmptyOwnerDescription" : "tipEmptyGuestDescription")
            actionText: section.isOwner ? "" : Texts.translate("tipGive")
            onAction: section.give()
        }
    }
    Component {
        id: waiting
        ShimmerScope {
            implicitHeight: 108

            SkeletonBlock { width: parent.width; height: 50; radius: 14 }
            SkeletonBlock { y: 58; width: parent.width; height: 50; radius: 14 }
        }
    }
    Component {
        id: failed
        LoadFailedView {
            failure: tips.leaders.failure
            isPart: true
            missing: Texts.translate("tipLeaderboardLoadFailed")
            onRetry: tips.leaders.refresh()
        }
    }
}

import QtQuick
import Tessellane.Api
import Tessellane.Artwork
import Tessellane.Components

// What other people make of a work and say about it.
DetailSection {
    id: section

    required property ShownArtwork page
    required property QtObject visit
    readonly property var artwork: page.record
    readonly property var tabs: [
        {number: 0, label: "interactionTabHomework", count: artwork.homeworkCount},
        {number: 1, label: "interactionTabColoring", hidden: artwork.userUuid !== Auth.uuid && !artwork.allowColoring,
         count: artwork.coloringCount},
        {number: 2, label: "interactionTabSupport", hidden: artwork.isBlocked,
         count: artwork.isBlocked ? 0 : tips.info.value?.tipperCount ?? 0},
        {number: 3, label: "interactionTabComments", count: artwork.commentsCount}
    ].filter(tab => !tab.hidden)
    readonly property int shownNumber: tabs.some(tab => tab.number === visit.tab) ? visit.tab : 0

    spacing: 14

    ArtworkTips { id: tips; artworkId: section.artwork.id }

    Column {
        width: parent.width
        spacing: 2

        DetailHeading { width: parent.width; symbol: "forum"; text: Texts.translate("interactionTitle") }
        Label {
            width: parent.width
            text: Texts.translate("interactionSubtitle")
            size: 12.5
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
    Flow {
        width: parent.width
        spacing: 6

        Repeater {
            model: section.tabs.length // a count may change while its tab is being pressed

            InteractionTab {
                required property int index
                readonly property var tab: section.tabs[index]

                text: Texts.translate(tab?.label ?? "")
                count: tab?.count ?? 0
                selected: tab?.number === section.shownNumber
                onClicked: section.visit.tab = tab.number
            }
        }
    }
    Divider { width: parent.width }
    Item {
        width: parent.width
        height: Math.max(content.height, 250) // else the page moves below the mouse while another tab loads

        Loader {
            id: content

            // Only another tab makes another view, not each new number.
            readonly property int number: section.shownNumber

            width: parent.width
            sourceComponent: ({0: homework, 1: coloring, 2: support, 3: comments})[number]
            onLoaded: appearing.restart()

            NumberAnimation {
                id: appearing
                target: content
                property: "opacity"
                from: 0
                to: 1
                duration: Motion.calm
            }
        }
    }

    Component {
        id: homework
        HomeworkSection {
            artwork: section.artwork
            highlightHomeworkId: section.visit.highlightHomeworkId
            Component.onCompleted: opensHighlighted = section.visit.takeHomework()
        }
    }
    Component { id: coloring; ColoringSection { page: section.page } }
    Component { id: support; TipSection { artwork: section.artwork; embedded: true } }
    Component {
        id: comments
        CommentSection {
            artwork: section.artwork
            rootCommentId: section.visit.rootCommentId
            Component.onCompleted: highlightCommentId = section.visit.takeComment()
        }
    }
}

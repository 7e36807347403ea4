import QtQuick
import Tessellane.Api
import Tessellane.Components
import Tessellane.People

// Leads to the works, the albums, and what the user has done with the works of others; and below to a part of these.
FocusScope {
    id: section

    property alias current: tabs.current
    required property OwnArtworks works
    required property bool commentsOpen
    // Which works of others: "comments", "favorites" or "likes".
    readonly property string touched: touchedParts.some(part => part.value === wanted) ? wanted : touchedParts[0].value
    property string wanted: "comments"

    readonly property var counts: Artworks.myCounts.value
    readonly property var visibilities: [{value: "all", label: "communityTabAll"},
                                         {value: "public", label: "profileFilterPublic"},
                                         {value: "private", label: "profileFilterPrivate"}]
    readonly property var touchedParts: (commentsOpen ? [{value: "comments", label: "profileTabComments"}] : [])
        .concat({value: "favorites", label: "profileTabFavorites"}, {value: "likes", label: "profileTabLikes"})

    readonly property real margin: Metrics.margin(width, Metrics.Whole)

    signal searched()

    implicitHeight: current === 1 ? 60 : 100

    PageTabs {
        id: tabs
        anchors { left: parent.left; leftMargin: section.margin; right: action.left; rightMargin: 12 }
        y: 8
        labels: [Texts.translate("profileTabArtworks"), Texts.translate("libraryScopeAlbums"),
                 Texts.translate("profileTabInteractions")]
    }
    IconButton {
        id: action
        anchors { right: parent.right; rightMargin: visible ? section.margin - 8 : section.margin - 12 - width }
        y: 10
        visible: section.current !== 2
        icon.name: section.current === 0 ? "search" : "add"
        text: Texts.translate(section.current === 0 ? "profileSearchMyArtworks" : "albumCreate")
        onClicked: {
            if (section.current === 0)
                section.searched()
            else
                Router.push("albumForm")
        }
    }
    Flickable {
        id: view
        y: 54
        width: parent.width
        height: 44
        visible: section.current !== 1
        contentWidth: parts.width + 2 * section.margin
        boundsBehavior: Flickable.StopAtBounds
        flickableDirection: Flickable.HorizontalFlick

        PartTabs {
            id: parts
            x: section.margin
            y: 4
            parts: section.current === 0 ? section.visibilities : section.touchedParts
            counts: section.current === 0 && section.counts
                ? {all: section.counts.all, "public": section.counts.publicWorks, "private": section.counts.privateWorks}
                : undefined
            current: section.current === 0 ? section.works.visibility : section.touched
            onChosen: part => {
                if (section.current === 0)
                    section.works.visibility = part
                else
                    section.wanted = part
            }
        }
    }
}

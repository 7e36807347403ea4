import QtQuick
import Tessellane.Components
import Tessellane.Community

// Published works side by side: `ArtworkGrid { list: page.works }`, where the page has an ArtworkList.
PagedListView {
    id: grid

    // What a work without a title is called.
    property string untitled: "—"
    property bool showsAuthor: true
    property bool showsStatus: false
    property string emptyIcon: "image_not_supported"
    property string emptyTitle: Texts.translate("artworkListEmpty")

    columns: width < 760 ? 2 : width < 1080 ? 3 : 4
    gap: 10
    margin: Metrics.margin(width, Metrics.Whole)
    bottomPadding: Metrics.footMargin
    masonry: true

    delegate: ArtworkCard {
        required property var modelData

        artwork: modelData
        text: artwork.title.trim() || grid.untitled
        showsAuthor: grid.showsAuthor
        showsStatus: grid.showsStatus
    }
    emptyView: EmptyStateView {
        icon: grid.emptyIcon
        title: grid.emptyTitle
    }
}

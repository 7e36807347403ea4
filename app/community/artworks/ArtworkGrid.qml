import QtQuick
import Tessellane.Components
import Tessellane.Community

// Published works side by side: `ArtworkGrid { list: page.works }`, where the page has an ArtworkList.
PagedListView {
    id: grid

    property bool showsAuthor: true
    property bool showsStatus: false
    property string emptyTitle: Texts.translate("artworkListEmpty")

    columns: Math.max(width < 560 ? 2 : 3, Math.min(Math.floor(width / 270), 6))
    gap: 10
    margin: Metrics.margin(width, Metrics.Whole)
    masonry: true

    delegate: ArtworkCard {
        required property var modelData

        artwork: modelData
        showsAuthor: grid.showsAuthor
        showsStatus: grid.showsStatus
    }
    emptyView: EmptyStateView {
        icon: "image_not_supported"
        title: grid.emptyTitle
    }
}

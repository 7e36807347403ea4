import QtQuick
import Tessellane.Components
import Tessellane.Gallery

// Cards of the gallery side by side, on a night sky.
ListPane {
    id: grid

    property bool isSearching: false
    readonly property bool isLoading: list.content === PagedList.FirstLoading

    // Four cards in a narrow window would cut their names.
    columns: Math.max(width < 560 ? 3 : 4, Math.min(Math.floor((width - 2 * margin) / 160), 8))
    gap: 8
    margin: Metrics.margin(width, Metrics.Broad)
    topPadding: 16
    footerInk: "#C8BBB0"
    emptyView: EmptyStateView {
        icon: "collections"
        title: Texts.translate("motifAtlasEmpty")
    }

    // Messages lie on the ground of the page, where they can be read.
    GalleryBackdrop {
        anchors.fill: parent
        z: -1
        visible: grid.isLoading || grid.list.content === PagedList.Items
    }
    GalleryBusyBadge {
        anchors.centerIn: parent
        visible: grid.isSearching && grid.isLoading
    }
}

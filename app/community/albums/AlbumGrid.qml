import QtQuick
import Tessellane.Components
import Tessellane.Community

// Albums side by side, with the menu of those that are the user's: `AlbumGrid { list: mine.albums; onOpened: album => … }`.
PagedListView {
    id: grid

    // Of the same user, to stand below.
    property PagedList collections

    signal opened(album: var)

    columns: Math.max(2, Math.min(Math.ceil((width - 2 * margin) / 220), 6))
    gap: 12
    margin: Metrics.margin(width, Metrics.Whole)
    topPadding: 8
    bottomPadding: Metrics.footMargin

    delegate: AlbumCard {
        required property var modelData

        album: modelData
        onClicked: grid.opened(album)
        onMenuWanted: if (album.isOwner) actions.showMenu(album, this)
    }
    emptyView: EmptyStateView {
        icon: "collections_bookmark"
        title: Texts.translate("libraryAlbumsTitle")
    }

    hasFooterWhenEmpty: true
    footer: collections ? collectionCards : null

    Component {
        id: collectionCards
        CollectionCards { list: grid.collections; above: grid }
    }
    AlbumActions { id: actions }
}

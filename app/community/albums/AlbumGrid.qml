import QtQuick
import Tessellane.Components
import Tessellane.Community

// Albums side by side: `AlbumGrid { list: mine.albums; onOpened: album => … }`.
PagedListView {
    id: grid

    signal opened(album: var)
    signal menuWanted(album: var)

    columns: Math.max(2, Math.min(Math.ceil((width - 2 * margin) / 220), 6))
    gap: 12
    margin: 16
    topPadding: 8
    bottomPadding: 24

    delegate: AlbumCard {
        required property var modelData

        album: modelData
        onClicked: grid.opened(album)
        onMenuWanted: grid.menuWanted(album)
    }
    emptyView: EmptyStateView {
        icon: "collections_bookmark"
        title: Texts.translate("libraryAlbumsTitle")
    }
}

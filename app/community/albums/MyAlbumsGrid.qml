import QtQuick
import Tessellane.Components
import Tessellane.Community

// The user's own albums. Each opens where he sorts it.
AlbumGrid {
    id: grid

    required property MyAlbums mine

    list: mine.albums
    collections: mine.collections
    onOpened: album => Router.push("albumWorks", {albumId: album.id})

    emptyView: PictureMessage {
        picture: "projects_header_cat"
        pictureSize: 168
        room: grid.height - grid.topPadding - grid.bottomPadding
        title: Texts.translate(grid.mine.search ? "libraryAlbumSearchEmpty" : "libraryAlbumsTitle")
        message: grid.mine.search ? "" : Texts.translate("libraryAlbumsHint")
        actionText: grid.mine.search ? "" : Texts.translate("albumCreate")
        onAction: Router.push("albumForm")
    }
}

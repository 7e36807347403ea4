import QtQuick
import Tessellane.Components
import Tessellane.Community

// An album with its works, as a page or as a part of one: `AlbumView { albumId: 5; onFinished: … }`.
FocusScope {
    id: view

    property alias albumId: shown.recordId
    readonly property var album: shown.record
    readonly property alias title: bar.title
    readonly property bool isOwner: album?.isOwner ?? false

    // Below the head of a CollapsingPage it knows of that.
    property real headHeight: 0
    property real covered: 0
    readonly property alias list: grid

    // The user turns back, or the album is gone.
    signal finished()

    function describe(album: var): string {
        const parts = [Texts.translate("albumWorksCount", {count: album.artworkCount})]
        if (album.isOwner && !album.isPublic)
            parts.push(Texts.translate("albumPrivateOnlyMe"))
        return parts.concat(album.description?.trim() || []).join(" · ")
    }

    focus: true

    VisitedAlbum { id: shown }
    AlbumActions {
        id: actions
        onReturned: if (shown.isGone) view.finished()
        onRemoved: if (view.enabled) view.finished() // else the user has left already
    }

    PageBar {
        id: bar
        z: 1
        y: view.covered
        width: parent.width
        title: view.album?.title || Texts.translate("albumManageTitle")
        subtitle: view.album ? view.describe(view.album) : ""
        onBack: view.finished()

        IconButton {
            visible: view.isOwner
            icon.name: "more_vert"
            text: Texts.translate("albumMenu")
            Accessible.role: Accessible.ButtonMenu
            onClicked: actions.showMenu(view.album, this)
        }
    }
    ArtworkGrid {
        id: grid
        anchors.fill: parent
        focus: true
        topPadding: view.headHeight + bar.height + 12
        covered: view.covered + bar.height
        list: shown.works
        untitled: Texts.translate("artworkUntitled")
        showsAuthor: false
        showsStatus: view.isOwner
        emptyView: EmptyStateView {
            icon: "photo_library"
            title: Texts.translate("albumManageEmptyTitle")
            subtitle: view.isOwner ? Texts.translate("albumManageEmptyMessage") : ""
            actionText: view.isOwner ? Texts.translate("albumAddWorks") : ""
            onAction: actions.addWorks(view.album)
        }
    }
}

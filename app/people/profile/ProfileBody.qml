import QtQuick
import Tessellane.Api
import Tessellane.Community
import Tessellane.Components
import Tessellane.People

// The profile of whoever is signed in.
FocusScope {
    id: body

    required property Component leading
    readonly property color inkColor: page.inkColor
    // The one that stands in place of the tabs now.
    property var albumId
    readonly property PagedListView touchedGrid: ({comments: commented, favorites, likes})[tabs.touched]

    // The figures count what others do, and what the user does elsewhere.
    onVisibleChanged: if (visible) Auth.refresh()
    Component.onCompleted: if (visible) Auth.refresh()

    Connections {
        target: Auth
        function onUserChanged() { body.albumId = undefined }
    }
    Connections {
        target: Artworks
        enabled: body.visible
        function onChanged(id: var, values: var) {
            if (values.likes_count !== undefined) // maybe of his own works
                Auth.refresh()
        }
    }
    OwnArtworks { id: own }
    TouchedArtworks { id: touched }
    MyAlbums { id: mine }

    component Grid: ArtworkGrid {
        anchors.fill: parent
        focus: visible
        topPadding: page.headHeight + 12
        covered: page.covered
    }

    CollapsingPage {
        id: page

        readonly property bool isRefreshing: list?.list.refreshing ?? false

        anchors.fill: parent
        visible: !searching.active
        focus: visible
        title: Texts.translate("profileTitle")
        cover: Auth.state.user?.bgImage ?? ""
        sectionHeight: tabs.implicitHeight
        list: album.item?.list ?? [works, albums, body.touchedGrid][tabs.current]
        onIsRefreshingChanged: {
            if (!isRefreshing)
                return
            Auth.refresh()
            Artworks.myCounts.refresh()
        }

        leading: Loader { sourceComponent: body.leading }
        actions: [
            ConsoleButton { color: page.inkColor },
            NewsButton { color: page.inkColor }
        ]
        head: ProfileHead { anchors.fill: parent }
        section: ProfileTabs {
            id: tabs
            anchors.fill: parent
            works: own
            commentsOpen: touched.commentsOpen
            onCurrentChanged: body.albumId = undefined
            onSearched: searching.active = true
        }

        Grid {
            id: works
            visible: tabs.current === 0
            list: own.works
            showsAuthor: false
            showsStatus: true
        }
        AlbumGrid {
            id: albums
            anchors.fill: parent
            visible: tabs.current === 1 && !album.active
            focus: visible
            topPadding: page.headHeight + 12
            covered: page.covered
            margin: works.margin
            list: mine.albums
            collections: mine.collections
            onOpened: album => body.albumId = album.id
            emptyView: EmptyStateView {
                icon: "collections_bookmark"
                title: Texts.translate("libraryAlbumsTitle")
                subtitle: Texts.translate("libraryAlbumsHint")
                actionText: Texts.translate("albumCreate")
                onAction: Router.push("albumForm")
            }
        }
        Grid {
            id: commented
            visible: tabs.current === 2 && tabs.touched === "comments"
            list: touched.commented
            emptyTitle: Texts.translate("commentEmptyTitle")
        }
        Grid {
            id: favorites
            visible: tabs.current === 2 && tabs.touched === "favorites"
            list: touched.favorites
            emptyTitle: Texts.translate("profileFavoritesEmpty")
        }
        Grid {
            id: likes
            visible: tabs.current === 2 && tabs.touched === "likes"
            list: touched.likes
            emptyTitle: Texts.translate("profileLikesEmpty")
        }
        Loader {
            id: album
            anchors.fill: parent
            active: Boolean(body.albumId)
            focus: active
            sourceComponent: AlbumView {
                headHeight: page.headHeight
                covered: page.covered
                albumId: body.albumId
                onFinished: body.albumId = undefined
            }
        }
    }
    Loader {
        id: searching
        anchors.fill: parent
        active: false
        focus: active
        sourceComponent: ProfileSearch {
            visibility: own.visibility
            onCancelled: searching.active = false
        }
    }
}

import QtQuick
import Tessellane.Community
import Tessellane.Components
import Tessellane.People

// The homepage of a user once the server has told who he is.
FocusScope {
    id: body

    required property ShownHomepage home
    required property var publicId
    // The one that stands in place of the tabs now.
    property var albumId
    readonly property var user: home.record.user

    Component.onCompleted: if (albumId) shown.works.refresh() // its poster shows some of them

    CollapsingPage {
        id: page

        readonly property bool isRefreshing: list?.list.refreshing ?? false

        anchors.fill: parent
        visible: !searching.active
        focus: visible
        title: Texts.translate("userHomepageTitle", {name: body.user.displayName})
        titleSize: 16
        cover: body.user.bgImage ?? ""
        list: album.item?.list ?? [works, albums, homework][tabs.current]
        onIsRefreshingChanged: if (isRefreshing) body.home.load()

        leading: IconButton {
            icon.name: "arrow_back"
            color: page.inkColor
            text: Texts.translate("commonBack")
            onClicked: Router.back()
        }
        actions: IconButton {
            icon.name: "more_vert"
            color: page.inkColor
            text: Texts.translate("more")
            Accessible.role: Accessible.ButtonMenu
            onClicked: Layers.open("Tessellane.People/HomepageMenu",
                                   {parent: this, homepage: body.home.record, publicId: body.publicId,
                                    covers: shown.covers()})
        }
        head: HomepageHead { anchors.fill: parent; home: body.home }
        section: [
            PageTabs {
                id: tabs
                anchors { left: parent.left; leftMargin: works.margin; right: search.left; rightMargin: 12
                          verticalCenter: parent.verticalCenter }
                labels: [Texts.translate("profileTabArtworks"), Texts.translate("libraryScopeAlbums"),
                         Texts.translate("homepageTabHomework")]
                onCurrentChanged: if (current !== 1) body.albumId = undefined
                Component.onCompleted: if (body.albumId) current = 1
            },
            IconButton {
                id: search
                anchors { right: parent.right; rightMargin: works.margin - (visible ? 8 : 12 + width)
                          verticalCenter: parent.verticalCenter }
                visible: tabs.current !== 2
                icon.name: "search"
                text: Texts.translate("homepageSearchTheirArtworks")
                onClicked: searching.active = true
            }
        ]

        UserArtworks { id: shown; publicId: body.publicId }

        ArtworkGrid {
            id: works
            anchors.fill: parent
            visible: tabs.current === 0
            focus: visible
            topPadding: page.headHeight + 12
            covered: page.covered
            list: shown.works
            untitled: Texts.translate("artworkUntitled")
            showsAuthor: false
            emptyTitle: Texts.translate("homepageNoPublicArtworks")
        }
        AlbumGrid {
            id: albums
            anchors.fill: parent
            visible: tabs.current === 1 && !album.active
            focus: visible
            topPadding: page.headHeight + 12
            covered: page.covered
            margin: works.margin
            list: shown.albums
            onOpened: album => body.albumId = album.id
            emptyView: EmptyStateView {
                icon: "collections_bookmark"
                title: Texts.translate("libraryAlbumEmptyTitle")
            }
        }
        PagedListView {
            id: homework
            anchors.fill: parent
            visible: tabs.current === 2
            focus: visible
            topPadding: page.headHeight + 14
            covered: page.covered
            margin: Metrics.margin(width)
            gap: 10
            list: body.home.homework
            missing: Texts.translate("homeworkLoadFailed")
            delegate: HomeworkCard {}
            emptyView: EmptyStateView { icon: "photo_camera"; title: Texts.translate("homepageNoHomework") }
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
        sourceComponent: HomepageSearch {
            user: body.user
            publicId: body.publicId
            ofAlbums: tabs.current === 1
            onCancelled: searching.active = false
            onAlbumOpened: album => {
                searching.active = false
                body.albumId = album.id
            }
        }
    }
}

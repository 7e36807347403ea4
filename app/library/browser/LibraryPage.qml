import QtQuick
import Tessellane.Api
import Tessellane.Community
import Tessellane.Components
import Tessellane.Library
import Tessellane.Sync

// The user's own works: those on this device, what he has published, and his albums.
FocusScope {
    id: page

    property string scope: "local"
    readonly property string title: Texts.translate("tabAssets")
    readonly property bool isWide: width >= 900
    readonly property real margin: Metrics.margin(width, Metrics.Whole)
    readonly property bool isLocal: scope === "local"
    readonly property bool isSignedIn: Auth.isRegisteredUser || Auth.isGuestSession
    // Beside the sidebar, where it covers nothing else.
    readonly property bool hasFloatingButton: Metrics.isWideLayout && head.canCreate && !library.isSelecting
    readonly property real footRoom: hasFloatingButton ? 96 : Metrics.footMargin
    // In place of works.
    readonly property bool showsCat: above.list?.list.content === PagedList.Empty && !head.searched.isNarrowed
                                     && (!isLocal || library.folder === "")

    // Takes back one step of what led here. Tells whether there was one.
    function stepBack(): bool {
        if (!library.isSelecting && head.leaveSearch())
            return true
        if (page.isLocal)
            return library.stepBack()
        if (head.isAlbums && albums.search !== "")
            albums.search = ""
        else if (!head.isPublished || !published.stepBack())
            page.scope = "local"
        return true
    }
    function isBack(event: var): bool { return event.key === Qt.Key_Left && event.modifiers === Qt.AltModifier }

    focus: true
    clip: above.y < 0
    // Whoever opens it may look for what he has made on another computer.
    Component.onCompleted: SyncStatus.look()
    onVisibleChanged: if (visible) SyncStatus.look()
    Keys.onShortcutOverride: event => event.accepted = page.isBack(event) // else it is for the pages of the program
    Keys.onPressed: event => {
        event.accepted = true
        if (event.matches(StandardKey.Find) && head.canSearch && !library.isSelecting)
            head.startSearch()
        else if (event.matches(StandardKey.Refresh) && head.isPublished)
            published.works.refresh()
        else if (event.matches(StandardKey.Refresh) && head.isAlbums)
            albums.albums.refresh()
        else if (event.matches(StandardKey.Refresh))
            SyncStatus.look()
        else
            event.accepted = page.isBack(event) && page.stepBack()
    }
    Keys.onEscapePressed: event => event.accepted = page.stepBack()

    TapHandler {
        acceptedButtons: Qt.BackButton
        onTapped: page.stepBack()
    }

    LibraryBrowser {
        id: library
        onRestarted: works.showStart()
    }
    PublishedWorks { id: published }
    MyAlbums { id: albums }

    LibraryDecorations {
        readonly property bool isFootFree: !above.list || above.list.list.content === PagedList.Empty
            || above.list.contentHeight + 140 < page.height // else cards would cover half of them

        anchors.fill: parent
        isCompact: !page.isWide
        visible: opacity > 0
        opacity: !Theme.isDark && isFootFree && !library.isSelecting ? 1 : 0
        Behavior on opacity { NumberAnimation { duration: Motion.calm } }
    }

    FoldingHead {
        id: above
        z: 1
        width: parent.width
        height: head.height + (path.visible ? path.height : 0) + (news.visible ? news.height + 8 : 0)
        foldingHeight: head.titleRoom
        comesBackAtTop: true
        list: page.isLocal ? works : community.item?.list ?? null
        isHeld: library.isSelecting

        LibraryHead {
            id: head
            x: page.margin
            width: parent.width - 2 * page.margin
            library: library
            published: published
            albums: albums
            isWide: page.isWide
            isSignedIn: page.isSignedIn
            scope: page.scope
            fold: -above.y
            hasCreateButton: !Metrics.isWideLayout
            hasCat: !page.showsCat
            enabled: !library.isSelecting
            opacity: library.isSelecting ? 0 : 1
            onScopeChosen: scope => {
                library.endSelection()
                page.scope = scope
            }
        }
        SelectionBar {
            anchors.fill: head
            library: library
            visible: library.isSelecting
        }
        PathBar {
            id: path
            anchors { left: head.left; right: head.right; top: head.bottom }
            height: 40
            visible: page.isLocal
            library: library
            onSearchEnded: head.endSearch()
        }
        SyncBanner {
            id: news
            anchors { left: head.left; right: head.right; top: path.bottom }
            visible: isNeeded && page.isLocal
        }
    }
    CreateButton {
        anchors { right: parent.right; rightMargin: page.margin; bottom: parent.bottom; bottomMargin: 24 }
        z: 1
        visible: page.hasFloatingButton
        text: head.createLabel
        Accessible.role: page.isLocal ? Accessible.ButtonMenu : Accessible.Button
        onClicked: head.create(this, true)
    }
    FocusScope {
        id: below
        focus: true
        anchors { fill: parent; topMargin: above.y + above.height }
        clip: true

        Item { // lies below the head, too, so that nothing moves when that does
            y: -below.y
            width: below.width
            height: page.height

            LocalWorks {
                id: works
                anchors.fill: parent
                visible: page.isLocal
                focus: page.isLocal
                library: library
                margin: page.margin
                topPadding: above.height + 8
                bottomPadding: page.footRoom
                onCreationWanted: button => head.create(button)
                covered: below.y
            }
            Loader { // once it was seen, it stays as it is
                id: community
                anchors.fill: parent
                active: false
                visible: !page.isLocal
                focus: visible
                onVisibleChanged: if (visible) active = true
                sourceComponent: CommunityScope {
                    scope: page.scope
                    isSignedIn: page.isSignedIn
                    works: published
                    mine: albums
                    margin: page.margin
                    headHeight: above.height
                    footRoom: page.footRoom
                    covered: below.y
                    focus: true
                }
            }
        }
    }
}

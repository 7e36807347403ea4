import QtQuick
import QtQuick.Layouts
import Tessellane.Api
import Tessellane.Components
import Tessellane.Library

// The user's own works: those on this device, what he has published, and his albums.
FocusScope {
    id: page

    property string scope: "local"
    readonly property bool isWide: width >= 900
    readonly property real margin: isWide ? 24 : 12
    readonly property bool isLocal: scope === "local"
    readonly property bool isSignedIn: Auth.isRegisteredUser || Auth.isGuestSession

    // Takes back one step of what led here. Tells whether there was one.
    function stepBack(): bool {
        if (!library.isSelecting && head.leaveSearch())
            return true
        if (page.isLocal)
            return library.stepBack()
        if (!head.canSearch || !published.stepBack())
            page.scope = "local"
        return true
    }
    function isBack(event: var): bool { return event.key === Qt.Key_Left && event.modifiers === Qt.AltModifier }

    focus: true
    Keys.onShortcutOverride: event => event.accepted = page.isBack(event) // else it is for the pages of the program
    Keys.onPressed: event => {
        event.accepted = true
        if (event.matches(StandardKey.Find) && head.canSearch && !library.isSelecting)
            head.startSearch()
        else if (event.matches(StandardKey.Refresh) && head.isPublished)
            published.works.refresh()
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

    LibraryDecorations {
        anchors.fill: parent
        isCompact: !page.isWide
        // Cards would cover half of them.
        visible: !Theme.isDark && (head.isPublished ? published.works : library.entries).content === PagedList.Empty
    }

    ColumnLayout {
        anchors.fill: parent
        spacing: 0

        Item {
            Layout.fillWidth: true
            implicitHeight: head.implicitHeight
            z: 1

            LibraryHead {
                id: head
                x: page.margin
                width: parent.width - 2 * page.margin
                library: library
                published: published
                isWide: page.isWide
                isSignedIn: page.isSignedIn
                scope: page.scope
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
        }
        PathBar {
            Layout.fillWidth: true
            Layout.leftMargin: page.margin
            Layout.rightMargin: page.margin
            Layout.preferredHeight: 40
            visible: page.isLocal
            library: library
        }
        Item {
            Layout.fillWidth: true
            Layout.fillHeight: true

            LocalWorks {
                id: works
                anchors.fill: parent
                visible: page.isLocal
                focus: page.isLocal
                library: library
                margin: page.margin
            }
            Loader { // once it was seen, it stays as it is
                anchors.fill: parent
                active: false
                visible: !page.isLocal
                focus: visible
                onVisibleChanged: if (visible) active = true
                sourceComponent: CommunityScope {
                    scope: page.scope
                    isSignedIn: page.isSignedIn
                    works: published
                    margin: page.margin
                    focus: true
                }
            }
        }
    }
}

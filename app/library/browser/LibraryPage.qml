import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Library

// The user's own works: those on this device, what he has published, and his albums.
FocusScope {
    id: page

    property string scope: "local"
    readonly property bool isWide: width >= 900
    readonly property real margin: isWide ? 24 : 12
    readonly property bool isLocal: scope === "local"

    focus: true
    Keys.onPressed: event => {
        event.accepted = event.matches(StandardKey.Find) && page.isLocal && !library.isSelecting
        if (event.accepted)
            head.startSearch()
    }
    Keys.onEscapePressed: event => {
        if (!page.isLocal)
            page.scope = "local"
        else if (library.isSelecting || !head.leaveSearch())
            event.accepted = library.stepBack()
    }

    LibraryBrowser {
        id: library
        onRestarted: works.showStart()
    }

    LibraryDecorations {
        anchors.fill: parent
        isCompact: !page.isWide
        visible: !Theme.isDark && library.entries.content === PagedList.Empty // cards would cover half of them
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
                isWide: page.isWide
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
            Loader {
                anchors.fill: parent
                active: !page.isLocal
                focus: active
                sourceComponent: CommunityScope { scope: page.scope }
            }
        }
    }
}

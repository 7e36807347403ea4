import QtQuick
import QtQuick.Layouts
import Tessellane.Api
import Tessellane.Community
import Tessellane.Components
import Tessellane.Library

// What stands above the works: the title, the search, the scopes, and the parts of the present one.
ColumnLayout {
    id: head

    required property LibraryBrowser library
    required property PublishedWorks published
    required property MyAlbums albums
    required property string scope
    required property bool isSignedIn
    required property bool isWide
    // The cat that sits beside the title may be on the page already.
    property bool hasCat: true
    // Else the page has one elsewhere.
    property bool hasCreateButton: true
    readonly property bool isLocal: scope === "local"
    readonly property bool isPublished: scope === "published" && isSignedIn
    readonly property bool isAlbums: scope === "albums" && isSignedIn
    readonly property bool canFilter: isLocal || isPublished
    readonly property bool canSearch: canFilter || isAlbums
    readonly property LibraryScope filtered: isPublished ? published : library
    readonly property QtObject searched: isAlbums ? albums : filtered
    // A wide window always has room for the search.
    property bool isSearchOpen: false
    readonly property bool showsSearch: canSearch && (isWide || isSearchOpen || searched.search !== "")
    readonly property bool canCreate: isLocal || isAlbums
    readonly property string createLabel: Texts.translate(isAlbums ? "albumCreate" : "libraryCreateMenuTitle")
    readonly property var publishedCounts: isSignedIn ? Artworks.myCounts.value : undefined

    // What the title gives away while one scrolls. Everything else stays, so it can only go where the scopes find room
    // beside the search.
    readonly property bool canFold: (isWide || !showsSearch) && places.implicitWidth + 16 + tools.implicitWidth <= width
    readonly property real titleRoom: canFold ? places.y - 10 : 0
    // How much of that is gone.
    property real fold: 0

    signal scopeChosen(scope: string)

    function endSearch() {
        isSearchOpen = false
        searched.search = ""
    }
    function leaveSearch(): bool {
        if (isWide || !showsSearch)
            return false
        endSearch()
        return true
    }
    function startSearch() {
        isSearchOpen = true
        field.forceActiveFocus()
    }
    function create(button: Item, isAtFoot = false) {
        if (isAlbums) {
            Router.push("albumForm")
            return
        }
        const place = library.path.map(folder => folder.name).join(" / ")
        Layers.open("Tessellane.Library/CreateMenu", {parent: button, place: place, above: isAtFoot}, choice => {
            if (choice === "work")
                Router.push("createCanvas", {folder: library.folder})
            else if (choice === "folder")
                LibraryActions.createFolder(library.folder)
        })
    }

    spacing: 10
    onScopeChanged: isSearchOpen = false

    RowLayout {
        id: top
        Layout.topMargin: Metrics.isWideLayout ? 16 : 10
        Layout.minimumHeight: 44
        spacing: 8

        Item {
            id: titlePlace
            Layout.fillWidth: true
            Layout.alignment: Qt.AlignTop // where the titles of the other sections stand
            implicitHeight: title.implicitHeight
            visible: head.isWide || !head.showsSearch

            DecoratedHeroHeader {
                id: title
                width: parent.width
                title: Texts.translate("libraryPageTitle")
                subtitle: head.isWide ? Texts.translate("libraryPageSubtitle") : ""
            }
            Image {
                anchors.bottom: title.bottom
                x: title.implicitWidth + 12
                height: head.isWide ? 64 : 42
                width: height * 400 / 304
                visible: head.hasCat && x + width <= titlePlace.width
                source: "qrc:/assets/images/projects_header_cat.webp"
                mipmap: true
            }
        }
        RowLayout {
            id: tools
            Layout.fillWidth: !head.isWide && head.showsSearch
            spacing: 8
            // Comes to stand beside the scopes.
            transform: Translate {
                y: head.canFold ? head.fold / head.titleRoom * (places.y + 22 - top.y - tools.y - tools.height / 2) : 0
            }

            LibrarySearchField {
                id: field
                Layout.preferredWidth: head.width < 1000 ? 260 : 300
                Layout.fillWidth: !head.isWide
                visible: head.showsSearch
                scope: head.searched
                placeholderText: Texts.translate(
                    head.isAlbums ? "libraryAlbumSearchHint"
                    : head.isPublished ? "libraryPublishedSearchHint" : "librarySearchHint")
                canBeCleared: head.isWide // else the button beside it closes the search
            }
            RoundTool {
                visible: head.canSearch && !head.isWide
                icon.name: head.showsSearch ? "close" : "search"
                text: Texts.translate(head.showsSearch ? "librarySearchClose" : "librarySearchTooltip")
                onClicked: {
                    if (!head.leaveSearch())
                        head.startSearch()
                }
            }
            RoundTool {
                visible: head.canFilter
                icon.name: "tune"
                text: Texts.translate("libraryFilterTooltip")
                count: head.filtered.limitCount
                onClicked: Layers.open("Tessellane.Library/LibraryFilterSheet", {scope: head.filtered})
            }
            RoundTool {
                visible: head.canCreate && head.hasCreateButton
                icon.name: "add"
                text: head.createLabel
                isMain: true
                Accessible.role: head.isLocal ? Accessible.ButtonMenu : Accessible.Button
                onClicked: head.create(this)
            }
        }
    }
    GridLayout {
        id: places
        columns: head.isWide ? 2 : 1
        columnSpacing: 16
        rowSpacing: 10

        ScopeSwitch {
            Layout.fillWidth: true
            Layout.maximumWidth: head.width >= 560 ? 400 : Infinity
            Layout.preferredWidth: 400
            scope: head.scope
            workCount: head.library.workCount
            publishedCount: head.publishedCounts?.all
            onChosen: scope => head.scopeChosen(scope)
        }
        PartTabs {
            readonly property var stages: [{value: "all", label: "communityTabAll"},
                                           {value: "draft", label: "workflowStatusDraft"},
                                           {value: "finalized", label: "workflowStatusFinalized"}]
            readonly property var visibilities: [{value: "all", label: "communityTabAll"},
                                                 {value: "public", label: "profileFilterPublic"},
                                                 {value: "private", label: "profileFilterPrivate"}]

            Layout.fillWidth: true
            visible: head.canFilter || head.isWide
            opacity: head.canFilter ? 1 : 0
            enabled: head.canFilter
            parts: head.isPublished ? visibilities : stages
            counts: head.isPublished ? {all: head.publishedCounts?.all, "public": head.publishedCounts?.publicWorks,
                                        "private": head.publishedCounts?.privateWorks} : head.library.counts
            current: head.isPublished ? head.published.visibility : head.library.stage
            onChosen: part => {
                if (head.isPublished)
                    head.published.visibility = part
                else
                    head.library.stage = part
            }
        }
    }
}

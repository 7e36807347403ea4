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
    readonly property bool isTyping: field.activeFocus
    readonly property bool canCreate: isLocal || isAlbums
    readonly property string createLabel: Texts.translate(isAlbums ? "albumCreate" : "libraryCreateMenuTitle")
    readonly property var publishedCounts: isSignedIn ? Artworks.myCounts.value : undefined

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
    function create(button: Item) {
        if (isAlbums) {
            Router.push("albumForm")
            return
        }
        const place = library.path.map(folder => folder.name).join(" / ")
        Layers.open("Tessellane.Library/CreateMenu", {parent: button, place: place}, choice => {
            if (choice === "work")
                Router.push("createCanvas", {folder: library.folder})
            else if (choice === "folder")
                LibraryActions.createFolder(library.folder)
        })
    }

    spacing: 10
    onScopeChanged: isSearchOpen = false

    RowLayout {
        Layout.topMargin: head.isWide ? 16 : 8
        Layout.preferredHeight: head.isWide ? 60 : 44
        spacing: 8

        Column {
            Layout.fillWidth: true
            visible: head.isWide || !head.showsSearch

            SectionTitle { width: parent.width; text: Texts.translate("libraryPageTitle") }
            Label {
                width: parent.width
                visible: head.isWide
                text: Texts.translate("libraryPageSubtitle")
                size: 12.5
                color: AppColors.textSecondary
                elide: Text.ElideRight
            }
        }
        LibrarySearchField {
            id: field
            Layout.preferredWidth: 300
            Layout.fillWidth: !head.isWide
            visible: head.showsSearch
            scope: head.searched
            placeholderText: Texts.translate(head.isAlbums ? "libraryAlbumSearchHint"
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
            visible: head.canCreate && !head.isWide
            icon.name: "add"
            text: head.createLabel
            Accessible.role: head.isLocal ? Accessible.ButtonMenu : Accessible.Button
            onClicked: head.create(this)
        }
        FilledButton {
            visible: head.canCreate && head.isWide
            horizontalPadding: 22
            textWeight: 700
            icon.name: "add"
            text: head.createLabel
            Accessible.role: head.isLocal ? Accessible.ButtonMenu : Accessible.Button
            onClicked: head.create(this)
        }
    }
    GridLayout {
        columns: head.isWide ? 2 : 1
        columnSpacing: 16
        rowSpacing: 10

        ScopeSwitch {
            Layout.fillWidth: true
            Layout.maximumWidth: head.isWide ? 400 : Infinity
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

import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Library

// What stands above the works: the title, the search, the scopes and, for the works on this device, their stages.
ColumnLayout {
    id: head

    required property LibraryBrowser library
    required property string scope
    required property bool isWide
    readonly property bool isLocal: scope === "local"
    // A wide window always has room for the search.
    property bool isSearchOpen: false
    readonly property bool showsSearch: isLocal && (isWide || isSearchOpen || library.search !== "")

    signal scopeChosen(scope: string)

    function leaveSearch(): bool {
        if (isWide || !showsSearch)
            return false
        isSearchOpen = false
        library.search = ""
        return true
    }
    function startSearch() {
        isSearchOpen = true
        field.forceActiveFocus()
    }
    function create(button: Item) {
        const place = library.path.map(folder => folder.name).join(" / ")
        Layers.open("Tessellane.Library/CreateMenu", {parent: button, place: place}, choice => {
            if (choice === "work")
                Router.push("createCanvas", {folder: library.folder})
            else if (choice === "folder")
                LibraryActions.createFolder(library.folder)
        })
    }

    spacing: 10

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
        SearchField {
            id: field
            Layout.preferredWidth: 300
            Layout.fillWidth: !head.isWide
            visible: head.showsSearch
            library: head.library
            canBeCleared: head.isWide // else the button beside it closes the search
        }
        RoundTool {
            visible: head.isLocal && !head.isWide
            icon.name: head.showsSearch ? "close" : "search"
            text: Texts.translate(head.showsSearch ? "librarySearchClose" : "librarySearchTooltip")
            onClicked: {
                if (!head.leaveSearch())
                    head.startSearch()
            }
        }
        RoundTool {
            visible: head.isLocal
            icon.name: "tune"
            text: Texts.translate("libraryFilterTooltip")
            count: head.library.limitCount
            onClicked: Layers.open("Tessellane.Library/LibraryFilterSheet", {library: head.library})
        }
        RoundTool {
            visible: head.isLocal && !head.isWide
            icon.name: "add"
            text: Texts.translate("libraryCreateMenuTitle")
            Accessible.role: Accessible.ButtonMenu
            onClicked: head.create(this)
        }
        FilledButton {
            visible: head.isLocal && head.isWide
            horizontalPadding: 22
            textWeight: 700
            icon.name: "add"
            text: Texts.translate("libraryCreateMenuTitle")
            Accessible.role: Accessible.ButtonMenu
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
            onChosen: scope => head.scopeChosen(scope)
        }
        StageTabs {
            Layout.fillWidth: true
            opacity: head.isLocal ? 1 : 0
            enabled: head.isLocal
            library: head.library
        }
    }
}

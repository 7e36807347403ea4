import QtQuick
import Tessellane.Components
import Tessellane.Community
import Tessellane.Publishing

// A collection with its works. Its owner can change it here, unless he looks at it as others do.
FocusScope {
    id: page

    property alias collectionId: shown.recordId
    property alias isPublic: shown.isPublic
    // Stands above until the collection is there.
    property string knownTitle
    readonly property alias title: bar.title
    readonly property var collection: shown.record
    readonly property bool isOwner: !isPublic && Boolean(collection)
    property bool isSearching: false

    function open(view: string, properties: var) {
        Router.pushView("Tessellane.Publishing/" + view, properties, () => { if (shown.isGone) Router.back() })
    }
    function endSearch() {
        isSearching = false
        shown.search = ""
    }

    focus: true

    ShownCollection { id: shown }

    Rectangle {
        anchors.fill: parent
        color: AppColors.pageBackground
    }
    PageBar {
        id: bar
        width: parent.width
        visible: !page.isSearching
        title: page.collection?.title || page.knownTitle || Texts.translate("collectionManageTitle")
        onBack: Router.back()

        IconButton {
            icon.name: "search"
            text: Texts.translate("librarySearchTooltip")
            onClicked: page.isSearching = true
        }
        IconButton {
            visible: page.isOwner
            icon.name: "edit"
            text: Texts.translate("collectionEditTitle")
            onClicked: page.open("CollectionFormPage", {collection: page.collection})
        }
        IconButton {
            visible: page.isOwner
            icon.name: "settings"
            text: Texts.translate("collectionSortTitle")
            onClicked: page.open("CollectionWorksPage", {collectionId: page.collectionId})
        }
    }
    Loader {
        width: parent.width
        height: bar.height
        active: page.isSearching
        sourceComponent: SearchBar {
            placeholderText: Texts.translate("collectionSearchHint")
            onSubmitted: text => shown.search = text
            onCancelled: page.endSearch()
        }
    }
    ArtworkGrid {
        anchors { left: parent.left; right: parent.right; top: bar.bottom; bottom: adding.top }
        clip: true
        focus: true
        list: shown.works
        showsStatus: page.isOwner
        bottomPadding: adding.room
        header: CollectionHead { collection: page.collection }
        emptyView: EmptyStateView {
            icon: "bookmark_border"
            title: Texts.translate(shown.search ? "collectionSearchNoResult" : "collectionEmpty")
        }
    }
    PageButton {
        id: adding
        isOffered: page.isOwner
        symbol: "add"
        text: Texts.translate("albumAddWorks")
        onClicked: page.open("CollectionPickerPage", {collectionId: page.collectionId})
    }
}

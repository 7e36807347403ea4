import QtQuick
import Tessellane.Components
import Tessellane.Publishing

// The works that the user has looked at.
Page {
    id: page

    property bool isSearching: false

    function endSearch() {
        isSearching = false
        field.clear()
    }

    title: Texts.translate("profileBrowseHistory")
    actions: IconButton {
        icon.name: page.isSearching ? "close" : "search"
        text: Texts.translate(page.isSearching ? "librarySearchClose" : "librarySearchTooltip")
        onClicked: {
            if (page.isSearching) {
                page.endSearch()
            } else {
                page.isSearching = true
                field.forceActiveFocus()
            }
        }
    }
    head: Item {
        width: parent.width
        height: page.isSearching ? 46 : 0
        visible: height > 0
        clip: true
        Behavior on height { NumberAnimation { duration: Motion.calm; easing.type: Easing.OutCubic } }

        SearchInputField {
            id: field
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
            placeholderText: Texts.translate("profileBrowseHistorySearchHint")
            canBeCleared: false
            trailing: IconButton {
                implicitWidth: implicitHeight
                implicitHeight: 32
                icon.name: "close"
                iconSize: 16
                text: Texts.translate("commonClose")
                onClicked: {
                    if (field.length === 0) {
                        page.endSearch()
                    } else {
                        field.forceActiveFocus()
                        field.clear()
                    }
                }
            }
            onTextChanged: visited.search = text
            Keys.onEscapePressed: page.endSearch()
        }
    }

    VisitedArtworks { id: visited }
    ListPane {
        list: visited.works

        delegate: HistoryRow {
            required property var modelData

            artwork: modelData
        }
        emptyView: EmptyStateView {
            icon: "history"
            title: Texts.translate(visited.search ? "profileBrowseHistorySearchEmpty" : "profileBrowseHistoryEmpty")
        }
    }
}

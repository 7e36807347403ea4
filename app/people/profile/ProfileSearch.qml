import QtQuick
import Tessellane.Community
import Tessellane.Components
import Tessellane.People

// Looks for one's own works by their titles. Until there is something to look for, all are there.
FocusScope {
    id: view

    required property string visibility

    signal cancelled()

    focus: true
    Keys.onEscapePressed: cancelled()

    OwnArtworks { id: found; visibility: view.visibility }
    Rectangle {
        anchors.fill: parent
        color: AppColors.pageBackground
    }
    SearchBar {
        id: bar
        width: parent.width
        focus: true
        placeholderText: Texts.translate("profileSearchMyArtworks")
        onSubmitted: text => found.keyword = text
        onCancelled: view.cancelled()
    }
    ArtworkGrid {
        anchors { fill: parent; topMargin: bar.height }
        clip: true
        list: found.works
        showsAuthor: false
        showsStatus: true
        emptyTitle: Texts.translate(found.keyword ? "profileSearchNoResult" : "artworkListEmpty")
    }
}

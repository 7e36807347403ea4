import QtQuick
import Tessellane.Account
import Tessellane.Community
import Tessellane.Components
import Tessellane.People

// Looks for works or albums of a user by their titles.
FocusScope {
    id: view

    required property var user
    required property var publicId
    property bool ofAlbums: false

    signal cancelled()
    signal albumOpened(album: var)

    focus: true
    Keys.onEscapePressed: cancelled()

    UserArtworks { id: found; publicId: view.publicId }
    Rectangle {
        anchors.fill: parent
        color: AppColors.pageBackground
    }
    SearchBar {
        id: bar
        width: parent.width
        focus: true
        placeholderText: Texts.translate("homepageSearchTheirArtworks")
        onSubmitted: text => found.keyword = text
        onCancelled: view.cancelled()

        UserAvatar { implicitWidth: 36; user: view.user }
    }
    Loader {
        anchors { fill: parent; topMargin: bar.height }
        clip: true
        sourceComponent: view.ofAlbums ? albums : works
    }
    Component {
        id: works
        ArtworkGrid {
            list: found.works
            untitled: Texts.translate("artworkUntitled")
            showsAuthor: false
            emptyTitle: Texts.translate(found.keyword ? "homepageSearchNoArtworkResult" : "homepageSearchUserArtworks")
        }
    }
    Component {
        id: albums
        AlbumGrid {
            list: found.albums
            onOpened: album => view.albumOpened(album)
            emptyView: EmptyStateView {
                icon: "collections_bookmark"
                title: Texts.translate(found.keyword ? "libraryAlbumSearchEmpty" : "libraryAlbumEmptyTitle")
            }
        }
    }
}

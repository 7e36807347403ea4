import QtQuick
import QtQuick.Layouts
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
    Component.onCompleted: field.forceActiveFocus()

    UserWorks { id: found; publicId: view.publicId }
    Rectangle {
        anchors.fill: parent
        color: AppColors.pageBackground
    }
    RowLayout {
        id: bar
        width: parent.width
        height: 60

        UserAvatar { Layout.leftMargin: 16; implicitWidth: 36; user: view.user }
        SearchInputField {
            id: field
            Layout.fillWidth: true
            Layout.leftMargin: 4
            focus: true
            placeholderText: Texts.translate("homepageSearchTheirArtworks")
            onAccepted: found.keyword = text
            onTextChanged: if (text === "") found.keyword = ""
        }
        TextButton {
            Layout.rightMargin: 8
            text: Texts.translate("cancel")
            onClicked: view.cancelled()
        }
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

import QtQuick
import Tessellane.Api
import Tessellane.Components

// What lies with the community: the published works or the albums.
Item {
    id: view

    required property string scope
    readonly property bool isSignedIn: Auth.isRegisteredUser || Auth.isGuestSession
    readonly property bool isAlbums: scope === "albums"

    PictureMessage {
        anchors.centerIn: parent
        width: Math.min(parent.width - 48, 420)
        picture: view.isSignedIn ? "projects_header_cat" : "cat_peek"
        pictureSize: view.isSignedIn ? 168 : 148
        title: Texts.translate(view.isAlbums ? "libraryAlbumsTitle" : "libraryPublishedTitle")
        message: Texts.translate(!view.isSignedIn ? "loginPromptMessage"
                                 : view.isAlbums ? "libraryAlbumsHint" : "libraryPublishedHint")
        actionText: view.isSignedIn ? "" : Texts.translate("authLogin")
        onAction: Router.push("login", {redirect: Router.location})
    }
}

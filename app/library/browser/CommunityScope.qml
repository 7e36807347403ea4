import QtQuick
import Tessellane.Components
import Tessellane.Library

// What lies with the community: the published works or the albums.
FocusScope {
    id: view

    required property string scope
    required property bool isSignedIn
    required property PublishedWorks works
    property real margin: 0
    // Of what stands above, and how much of it is there now.
    property real headHeight: 0
    property real covered: 0
    // What one can scroll now.
    readonly property PagedListView list: isAlbums ? null : published.item
    readonly property bool isAlbums: scope === "albums"
    // They load when somebody first wants to see them, and then stay as they are while another scope is shown.
    property bool areWorksWanted: false

    onScopeChanged: areWorksWanted = areWorksWanted || scope === "published"

    Loader {
        id: published
        anchors.fill: parent
        active: view.isSignedIn && view.areWorksWanted
        visible: !view.isAlbums
        focus: visible
        sourceComponent: PublishedWorksView {
            works: view.works
            margin: view.margin
            headHeight: view.headHeight
            covered: view.covered
            focus: true
        }
    }
    PictureMessage {
        anchors.centerIn: parent
        anchors.verticalCenterOffset: view.headHeight / 2
        room: view.height - view.headHeight - 16
        width: Math.min(parent.width - 48, 420)
        visible: view.isAlbums || !view.isSignedIn
        picture: view.isSignedIn ? "projects_header_cat" : "cat_peek"
        pictureSize: view.isSignedIn ? 168 : 148
        title: Texts.translate(view.isAlbums ? "libraryAlbumsTitle" : "libraryPublishedTitle")
        message: Texts.translate(view.isSignedIn ? "libraryAlbumsHint" : "loginPromptMessage")
        actionText: view.isSignedIn ? "" : Texts.translate("authLogin")
        onAction: Router.push("login", {redirect: Router.location})
    }
}

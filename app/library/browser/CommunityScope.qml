import QtQuick
import Tessellane.Community
import Tessellane.Components
import Tessellane.Library

// What lies with the community: the published works or the albums.
FocusScope {
    id: view

    required property string scope
    required property bool isSignedIn
    required property PublishedWorks works
    required property MyAlbums mine
    property real margin: 0
    // Of what stands above, and how much of it is there now.
    property real headHeight: 0
    property real covered: 0
    property real footRoom: Metrics.footMargin
    // What one can scroll now.
    readonly property PagedListView list: isAlbums ? albums.item : published.item
    readonly property bool isAlbums: scope === "albums"
    // They load when somebody first wants to see them, and then stay as they are while another scope is shown.
    property bool areWorksWanted: false
    property bool areAlbumsWanted: false

    onScopeChanged: {
        areWorksWanted = areWorksWanted || scope === "published"
        areAlbumsWanted = areAlbumsWanted || scope === "albums"
    }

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
    Loader {
        id: albums
        anchors.fill: parent
        active: view.isSignedIn && view.areAlbumsWanted
        visible: view.isAlbums
        focus: visible
        sourceComponent: MyAlbumsGrid {
            mine: view.mine
            margin: view.margin
            topPadding: view.headHeight + 12
            bottomPadding: view.footRoom
            covered: view.covered
            focus: true
        }
    }
    PictureMessage {
        anchors.centerIn: parent
        anchors.verticalCenterOffset: view.headHeight / 2
        room: view.height - view.headHeight - 16
        width: Math.min(parent.width - 48, 420)
        visible: !view.isSignedIn
        picture: "cat_peek"
        title: Texts.translate(view.isAlbums ? "libraryAlbumsTitle" : "libraryPublishedTitle")
        message: Texts.translate("loginPromptMessage")
        actionText: Texts.translate("authLogin")
        onAction: Router.push("login", {redirect: Router.location})
    }
}

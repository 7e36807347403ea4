import QtQuick
import Tessellane.Components
import Tessellane.Community

// The albums of the user, and a way to new ones.
Page {
    title: Texts.translate("myAlbumsTitle")
    actions: TextButton {
        icon.name: "add"
        text: Texts.translate("albumCreate")
        onClicked: Router.push("albumForm")
    }

    MyAlbums { id: albums }
    MyAlbumsGrid {
        anchors.fill: parent
        clip: true
        focus: true
        mine: albums
    }
}

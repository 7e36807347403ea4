import QtQuick
import Tessellane.Community
import Tessellane.Components

// A work in its topic. It opens the page of the work.
BlockPressable {
    id: tile

    required property var artwork

    implicitHeight: cover.height + texts.height + 22
    depth: 4
    inkColor: AppColors.accent
    text: artwork.title.trim() || Texts.translate("artworkUntitled")
    Accessible.description: author.text
    onClicked: Router.push("artworkDetail", {artworkId: artwork.id})

    ArtworkCover {
        id: cover
        x: 2
        y: 2
        width: parent.width - 4
        height: width
        artwork: ({previewUrl: tile.artwork.picture})
    }
    Rectangle { anchors.top: cover.bottom; width: parent.width; height: 2; color: BlockColors.frame }
    Column {
        id: texts
        anchors { left: parent.left; right: parent.right; top: cover.bottom; margins: 12; topMargin: 10 }
        spacing: 4

        Label {
            width: parent.width
            text: tile.text
            size: 14
            leading: 1.35
            font.weight: 800
            color: BlockColors.ink
            wrapMode: Text.Wrap
            maximumLineCount: 2
            elide: Text.ElideRight
        }
        Label {
            id: author
            width: parent.width
            text: tile.artwork.author?.displayName || Texts.translate("topicDetailArtworkFromTopic")
            size: 12
            leading: 1.3
            color: BlockColors.softInk
            elide: Text.ElideRight
        }
    }
}

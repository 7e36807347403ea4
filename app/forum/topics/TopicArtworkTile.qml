import QtQuick
import Tessellane.Community
import Tessellane.Components

// A work in its topic. It opens the page of the work.
PressableCard {
    id: tile

    required property var artwork

    text: artwork.title.trim() || Texts.translate("artworkUntitled")
    focusRadius: 12
    Accessible.description: author.text
    onClicked: Router.push("artworkDetail", {artworkId: artwork.id})

    contentItem: Card {
        implicitHeight: cover.height + texts.height + 26
        radius: 12
        borderColor: tile.hovered ? AppColors.accent : AppColors.border

        ArtworkCover {
            id: cover
            x: 6
            y: 6
            width: parent.width - 12
            height: width
            radius: 8
            inset: 8
            artwork: ({previewUrl: tile.artwork.picture})
        }
        Column {
            id: texts
            anchors { left: parent.left; right: parent.right; top: cover.bottom; margins: 10 }
            spacing: 4

            Label {
                width: parent.width
                text: tile.text
                leading: 1.3
                font.weight: 700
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
                color: AppColors.textSecondary
                elide: Text.ElideRight
            }
        }
    }
}

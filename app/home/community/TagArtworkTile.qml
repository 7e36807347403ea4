import QtQuick
import Tessellane.Community
import Tessellane.Components

// A work that has a tag, with its author and how much it is liked.
PressableArtwork {
    id: tile

    focusRadius: 14

    contentItem: ArtworkFace {
        radius: 14
        borderColor: tile.hovered ? AppColors.accent : AppColors.border
        artwork: tile.artwork
        title: tile.text
        titleLines: 2
        pictureRatio: ArtworkLooks.ratio(tile.artwork, 0.35, 2.8)

        Item {
            width: parent.width
            height: Math.max(like.height, author.height)

            Label {
                id: author
                anchors.verticalCenter: parent.verticalCenter
                width: like.x
                text: tile.artwork.author?.displayName ?? ""
                size: 11
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
                maximumLineCount: 2
                elide: Text.ElideRight
            }
            LikeButton {
                id: like
                anchors { right: parent.right; rightMargin: -6; verticalCenter: parent.verticalCenter }
                artwork: tile.artwork
                onPicture: false
            }
        }
    }
}

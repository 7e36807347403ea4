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

    contentItem: ArtworkFace {
        borderColor: tile.hovered ? AppColors.accent : AppColors.border
        artwork: ({previewUrl: tile.artwork.picture})
        title: tile.text
        titleLines: 2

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

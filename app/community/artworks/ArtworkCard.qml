import QtQuick
import Tessellane.Components
import Tessellane.Community

// A published work: `ArtworkCard { artwork: modelData }`.
PressableArtwork {
    id: card

    property bool showsAuthor: true
    // Who can see it and how often it was seen, where its author looks at it.
    property bool showsStatus: false

    focusRadius: 12

    contentItem: ArtworkFace {
        id: face
        borderColor: card.hovered ? AppColors.accent : AppColors.border
        artwork: card.artwork
        title: card.text
        pictureRatio: ArtworkLooks.ratio(card.artwork, 0.6, 1.8)
        marks: Loader {
            x: 6
            y: 6
            active: card.showsStatus && card.artwork.status !== "normal"
            sourceComponent: StagePill { status: card.artwork.status }
        }

        Item {
            width: parent.width
            height: size.height
            visible: size.text !== "" || views.active

            Label {
                id: size
                text: ArtworkLooks.sizeText(card.artwork)
                size: 11
                color: AppColors.textSecondary
            }
            Loader {
                id: views
                anchors.right: parent.right
                active: card.showsStatus && card.artwork.viewsCount > 0
                sourceComponent: Row {
                    spacing: 3

                    Icon {
                        anchors.verticalCenter: parent.verticalCenter
                        name: "visibility"
                        size: 12
                        color: AppColors.textSecondary
                    }
                    Label {
                        text: Texts.shortCount(card.artwork.viewsCount)
                        size: 11
                        font.weight: 600
                        color: AppColors.textSecondary
                    }
                }
            }
        }
        Loader {
            width: parent.width
            active: card.showsAuthor && Boolean(card.artwork.author)
            visible: active
            sourceComponent: AuthorLine { author: card.artwork.author }
        }
    }

    LikeButton {
        x: card.width - width - 11
        y: face.pictureHeight - height + 1
        artwork: card.artwork
    }
}

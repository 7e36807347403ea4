import QtQuick
import Tessellane.Components
import Tessellane.Community
import Tessellane.Home

// A work of the feed on a piece of paper, held by two strips of tape. A wide window has room for a square picture and
// the time below it; else the picture has the shape of the work, and all else is smaller.
PressableArtwork {
    id: card

    required property var modelData
    required property int index
    readonly property bool isWide: Metrics.isWideLayout
    readonly property bool isOdd: index % 2 === 1
    readonly property real inset: 11
    readonly property string facts: [ArtworkLooks.sizeText(artwork), ArtworkLooks.colorText(artwork)]
        .filter(fact => fact).join(" · ")
    // From 0 to 1 while it is being pressed.
    property real sinking: looksPressed ? 1 : 0

    artwork: modelData
    pressedScale: isWide ? 0.985 : 0.97
    dims: false
    focusRadius: paper.radius
    Accessible.description: facts
    Behavior on sinking { NumberAnimation { duration: Motion.quick; easing: Motion.easeOutCubic } }

    contentItem: Item {
        implicitHeight: paper.y + paper.height

        Surface {
            id: paper
            y: card.isWide ? 9 : 8
            width: parent.width
            height: card.isWide ? width + 81 : texts.y + texts.height + 10
            radius: card.isWide ? 18 : 7
            color: AppColors.noteBackground
            borderWidth: 1
            borderColor: card.hovered ? AppColors.accent : AppColors.border
            shadows: Shadow {
                color: AppColors.cardShadow
                y: 2 + (card.isWide ? 3 : -1) * card.sinking
                blur: 8 + (card.isWide ? 5 : -3) * card.sinking
            }

            ArtworkCover {
                id: cover

                readonly property var pastels: [["#FFE9D6", "#FFF6E6"], ["#E4F1FF", "#F3F0FF"], ["#FFE6EE", "#FFF3E8"],
                                                ["#E5F6E4", "#F7F9DF"], ["#EFE6FF", "#FCEBFA"], ["#FFF2C9", "#FFF9E9"]]

                x: card.inset
                y: card.isWide ? 10 : 13
                width: parent.width - 2 * card.inset
                height: card.isWide ? width : width / ArtworkLooks.ratio(card.artwork, 0.6, 1.8)
                radius: card.isWide ? 14 : 13
                gradientColors: card.isWide
                    ? pastels[card.index % 6].map(color => Theme.shade(color, Qt.darker(color, 1.25))) : []
                gradientEnd: Qt.point(1, 1)
                artwork: card.artwork
            }
            Loader {
                x: cover.x + 8
                y: cover.y + cover.height - height - 8
                active: card.isWide && card.facts !== ""
                sourceComponent: Surface {
                    implicitWidth: chip.width + 16
                    implicitHeight: 21
                    radius: height / 2
                    color: Qt.alpha(AppColors.noteBackground, 0.92)
                    borderWidth: 1
                    borderColor: AppColors.border

                    ArtworkFacts {
                        id: chip
                        anchors.centerIn: parent
                        room: cover.width - 32
                        artwork: card.artwork
                        textSize: 10.5
                        textWeight: 600
                    }
                }
            }
            Column {
                id: texts
                x: card.inset
                y: cover.y + cover.height + 10
                width: cover.width
                spacing: card.isWide ? 5 : 7

                Label {
                    width: parent.width
                    text: card.text
                    size: card.isWide ? 16 : 15
                    leading: 1.25
                    font.weight: 900
                    elide: Text.ElideRight
                }
                Loader {
                    active: !card.isWide && card.facts !== ""
                    visible: active
                    sourceComponent: ArtworkFacts {
                        room: texts.width
                        artwork: card.artwork
                        startsWithColors: true
                        color: AppColors.textSecondary
                    }
                }
                Loader {
                    width: parent.width
                    active: Boolean(card.artwork.author?.displayName)
                    visible: active
                    sourceComponent: AuthorLine {
                        author: card.artwork.author
                        avatarSize: 20
                        textSize: 12
                        textWeight: 600
                    }
                }
                Label {
                    id: date
                    width: parent.width - (card.isWide ? like.width : 0)
                    leftPadding: clock.width + 4
                    visible: text !== ""
                    text: Language.code && Language.minute ? Feed.dateOf(card.artwork, card.isWide) : ""
                    size: card.isWide ? 12 : 11
                    color: AppColors.textSecondary
                    elide: Text.ElideRight

                    Icon {
                        id: clock
                        anchors.verticalCenter: parent.verticalCenter
                        name: "schedule"
                        size: date.size + 1
                        color: date.color
                    }
                }
            }
        }
        TapeStrip {
            x: card.isWide ? 14 + 6 * (card.index % 3) : 8
            y: 2
            number: card.isWide && card.isOdd ? 3 : 0
        }
        TapeStrip {
            x: parent.width - width - (card.isWide ? 20 + 6 * card.isOdd : 15)
            y: 3
            width: 34
            height: 11
            number: !card.isWide ? 1 : card.isOdd ? 2 : 3
        }
    }

    IconButton {
        x: card.width - width - card.inset - 7
        y: paper.y + cover.y + 7
        visible: card.isWide
        implicitWidth: 28
        implicitHeight: 28
        iconSize: 18
        fillColor: Qt.alpha(AppColors.noteBackground, 0.8)
        focusPolicy: Qt.ClickFocus
        icon.name: "more_horiz"
        text: Texts.translate("artworkMore")
        Accessible.role: Accessible.ButtonMenu
        onClicked: card.showMenu({parent: this})
    }
    LikeButton {
        id: like
        x: card.width - width - (card.isWide ? 5 : card.inset + 5)
        y: paper.y + (card.isWide ? texts.y + date.y + (date.height - height) / 2 : cover.y + cover.height - height - 5)
        artwork: card.artwork
        iconSize: 15
        onPicture: !card.isWide
    }
}

import QtQuick
import Tessellane.Account
import Tessellane.Components
import Tessellane.Community

// A published work: `ArtworkCard { artwork: modelData }`. It opens the page of the work, and its menu.
PressableCard {
    id: card

    required property var artwork
    property bool showsAuthor: true
    // Who can see it, where its author looks at it.
    property bool showsStatus: false

    function showMenu() { Layers.open("Tessellane.Community/ArtworkActionSheet", {artwork}) }

    text: artwork.title.trim() || "—"
    focusRadius: 12
    Accessible.description: size.text
    Keys.onMenuPressed: showMenu()
    onPressAndHold: showMenu()
    onClicked: Router.push("artworkDetail", {artworkId: artwork.id}, artwork)

    TapHandler { acceptedButtons: Qt.RightButton; onTapped: card.showMenu() }

    contentItem: Card {
        implicitHeight: cover.height + texts.height + 24
        radius: 12
        borderColor: card.hovered ? AppColors.accent : AppColors.border

        ArtworkCover {
            id: cover
            x: 6
            y: 6
            width: parent.width - 12
            height: width / ArtworkLooks.ratio(card.artwork, 0.6, 1.8)
            radius: 8
            artwork: card.artwork
        }
        Loader {
            x: 11
            y: 11
            active: card.showsStatus && card.artwork.status !== "normal"
            sourceComponent: ArtworkStatusBadge { status: card.artwork.status }
        }
        Column {
            id: texts
            anchors { left: parent.left; right: parent.right; top: cover.bottom; margins: 10; topMargin: 8 }
            spacing: 3

            Label {
                width: parent.width
                text: card.text
                size: 13
                font.weight: 600
                elide: Text.ElideRight
            }
            Label {
                id: size
                width: parent.width
                visible: text !== ""
                text: ArtworkLooks.sizeText(card.artwork)
                size: 11
                color: AppColors.textSecondary
            }
            Loader {
                width: parent.width
                active: card.showsAuthor && Boolean(card.artwork.author)
                visible: active
                sourceComponent: Item {
                    implicitHeight: 21

                    UserAvatar {
                        id: avatar
                        anchors.bottom: parent.bottom
                        implicitWidth: 18
                        borderWidth: 1
                        user: card.artwork.author
                    }
                    Label {
                        anchors { left: avatar.right; leftMargin: 6; right: title.left; rightMargin: 6 }
                        anchors.verticalCenter: avatar.verticalCenter
                        text: card.artwork.author.displayName
                        size: 11
                        elide: Text.ElideRight
                    }
                    TitleBadge {
                        id: title
                        anchors { right: parent.right; verticalCenter: avatar.verticalCenter }
                        maximumWidth: parent.width / 2
                        width: visible ? implicitWidth : 0
                        title: card.artwork.author.currentTitle
                    }
                }
            }
        }
    }

    LikeButton {
        x: card.width - width - 11
        y: cover.height - height + 1
        artwork: card.artwork
    }
}

import QtQuick
import Tessellane.Api
import Tessellane.Components

// Likes a work, on its picture or below it. Every other place that shows the work follows.
Pressable {
    id: button

    required property var artwork
    readonly property bool isLiked: artwork.isLiked
    property bool onPicture: true
    readonly property color inkColor: !onPicture ? AppColors.accent : isLiked ? "#FF8CA0" : "white"
    property real iconSize: 13

    text: Texts.translate("artworkLike")
    pressedScale: 0.86
    focusPolicy: Qt.ClickFocus
    focusRadius: height / 2
    Accessible.checkable: true
    Accessible.checked: isLiked
    Accessible.description: artwork.likesCount

    onClicked: Artworks.like(artwork)
    onIsLikedChanged: bounce.restart()

    contentItem: Surface {
        implicitWidth: row.width + 12
        implicitHeight: row.height + 10
        radius: height / 2
        color: button.onPicture ? "#B52A2928" : "transparent"

        Row {
            id: row
            anchors.centerIn: parent
            spacing: 4

            Icon {
                id: heart
                anchors.verticalCenter: parent.verticalCenter
                name: button.isLiked ? "favorite" : "favorite_border"
                size: button.iconSize
                color: button.inkColor

                SequentialAnimation {
                    id: bounce
                    NumberAnimation { target: heart; property: "scale"; to: 1.35; duration: Motion.quick }
                    NumberAnimation { target: heart; property: "scale"; to: 1; duration: Motion.calm }
                }
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                text: button.artwork.likesCount
                size: Math.max(10, 0.77 * button.iconSize)
                font.weight: 600
                color: button.inkColor
            }
        }
    }
}

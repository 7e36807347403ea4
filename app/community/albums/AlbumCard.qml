import QtQuick
import Tessellane.Components
import Tessellane.Community

// An album in a grid: `AlbumCard { album: modelData; onClicked: … }`.
PressableCard {
    id: card

    required property var album

    // The user wants to see what can be done with it.
    signal menuWanted()

    text: album.title
    focusRadius: 16
    Accessible.description: count.text + (album.isPublic ? "" : ", " + Texts.translate("albumPrivateOnlyMe"))
    Keys.onMenuPressed: menuWanted()
    onPressAndHold: menuWanted()

    TapHandler { acceptedButtons: Qt.RightButton; onTapped: card.menuWanted() }

    contentItem: Card {
        implicitHeight: width + 48
        borderColor: card.hovered ? AppColors.accent : AppColors.border

        AlbumCover {
            id: cover
            width: parent.width
            height: width - 8
            album: card.album
        }
        Column {
            anchors { left: parent.left; right: parent.right; top: cover.bottom; margins: 12; topMargin: 0 }
            spacing: 3

            Label {
                width: parent.width
                text: card.album.title
                size: 14
                leading: 1.3
                font.weight: 800
                elide: Text.ElideRight
            }
            Row {
                width: parent.width
                spacing: 4

                Icon {
                    id: symbol
                    anchors.verticalCenter: parent.verticalCenter
                    name: "photo_library"
                    size: 14
                    color: AppColors.textSecondary
                }
                Label {
                    id: count
                    width: parent.width - symbol.width - arrow.width - 2 * parent.spacing
                    text: Texts.translate("albumWorksCount", {count: card.album.artworkCount})
                    size: 12
                    color: AppColors.textSecondary
                    elide: Text.ElideRight
                }
                Icon {
                    id: arrow
                    anchors.verticalCenter: parent.verticalCenter
                    name: "chevron_right"
                    size: 16
                    color: AppColors.textSecondary
                }
            }
        }
    }
}

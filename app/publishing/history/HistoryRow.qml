import QtQuick
import Tessellane.Components
import Tessellane.Community

// A work that the user has looked at. It opens the page of the work.
PressableCard {
    id: row

    required property var artwork
    readonly property string age: artwork.interactedAt ? Texts.age(artwork.interactedAt, 30)
                                                       : Texts.translate("profileBrowseTimeUnknown")

    text: artwork.title.trim() || Texts.translate("artworkUntitled")
    focusRadius: 16
    Accessible.description: [size.text, age, Texts.translate("profileBrowseCounts", {
        likes: artwork.likesCount, favorites: artwork.favoritesCount, views: artwork.viewsCount
    })].filter(Boolean).join(", ")
    onClicked: Router.push("artworkDetail", {artworkId: artwork.id}, artwork)

    component Stat: Row {
        required property string icon
        required property color color
        required property real count

        spacing: 4

        Icon { anchors.verticalCenter: parent.verticalCenter; name: parent.icon; size: 15; color: parent.color }
        Label { text: parent.count; size: 12; font.weight: 600; color: AppColors.textSecondary }
    }

    contentItem: Card {
        implicitHeight: 112
        radius: 16
        borderColor: row.hovered ? AppColors.accent : AppColors.border

        ArtworkCover {
            id: cover
            x: 12
            y: 12
            width: 88
            height: 88
            radius: 14
            artwork: row.artwork
        }
        Column {
            anchors { left: cover.right; right: parent.right; verticalCenter: parent.verticalCenter; margins: 14 }
            spacing: 8

            Label {
                width: parent.width
                text: row.text
                size: 15
                font.weight: 700
                wrapMode: Text.Wrap
                maximumLineCount: 2
                elide: Text.ElideRight
            }
            Row {
                spacing: 8

                Surface {
                    anchors.verticalCenter: parent.verticalCenter
                    implicitWidth: size.width + 16
                    implicitHeight: 20
                    visible: size.text !== ""
                    radius: 10
                    color: AppColors.accentSoft

                    Label {
                        id: size
                        anchors.centerIn: parent
                        text: ArtworkLooks.sizeText(row.artwork)
                        size: 11
                        font.weight: 600
                        color: AppColors.accent
                    }
                }
                Row {
                    anchors.verticalCenter: parent.verticalCenter
                    spacing: 4

                    Icon { name: "schedule"; size: 14; color: AppColors.textSecondary }
                    Label { text: row.age; size: 12; color: AppColors.textSecondary }
                }
            }
            Row {
                spacing: 12

                Stat { icon: "favorite"; color: "#F07A95"; count: row.artwork.likesCount }
                Stat { icon: "bookmark"; color: AppColors.warning; count: row.artwork.favoritesCount }
                Stat { icon: "visibility"; color: AppColors.accent; count: row.artwork.viewsCount }
            }
        }
    }
}

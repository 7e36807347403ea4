import QtQuick
import QtQuick.Layouts
import Tessellane.Artwork
import Tessellane.Components

// The album in which a work lies.
DetailSection {
    id: section

    required property var album

    PressableCard {
        width: parent.width
        text: section.album.title
        focusRadius: 12
        Accessible.description: Texts.translate("artworkAlbumSectionTitle")
        onClicked: {
            const {id, authorPublicId} = section.album
            if (authorPublicId)
                Router.push("userHome", {publicId: authorPublicId, albumId: id})
            else
                Router.push("albumDetail", {albumId: id})
        }

        contentItem: RowLayout {
            spacing: 12

            IconBadge {
                implicitWidth: 42
                implicitHeight: 42
                radius: 12
                symbol: "collections_bookmark"
            }
            ColumnLayout {
                spacing: 2

                Label {
                    Layout.fillWidth: true
                    text: Texts.translate("artworkAlbumSectionTitle")
                    size: 12
                    color: AppColors.textSecondary
                    elide: Text.ElideRight
                }
                Label {
                    Layout.fillWidth: true
                    text: section.album.title
                    size: 15
                    font.weight: 800
                    wrapMode: Text.Wrap
                    maximumLineCount: 2
                    elide: Text.ElideRight
                }
            }
            Icon { name: "chevron_right"; size: 22; color: AppColors.textSecondary }
        }
    }
}

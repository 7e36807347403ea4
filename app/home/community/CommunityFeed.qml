import QtQuick
import Tessellane.Components

// The place of the artworks that others publish.
Item {
    PictureMessage {
        anchors.centerIn: parent
        width: Math.min(parent.width - 32, 420)
        picture: "projects_header_cat"
        pictureSize: 168
        title: Texts.translate("homeCommunityEmptyTitle")
        message: Texts.translate("homeCommunityEmptyMessage")
    }
}

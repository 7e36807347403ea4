import QtQuick
import Tessellane.Components
import Tessellane.Folders
import Tessellane.Sync

// The small picture of a work on this computer.
WorkTile {
    id: tile

    // A DocumentSummary, or nothing for a work that is not here.
    property var work

    symbol: picture.item?.hasImage ? "" : "devices"

    Loader {
        id: picture
        anchors.fill: parent
        active: !!tile.work
        sourceComponent: PictureView {
            readonly property alias hasImage: thumbnail.hasImage

            radius: tile.radius
            image: thumbnail.image
            fit: PictureView.Contain
            smooth: false

            DocumentThumbnail { id: thumbnail; document: tile.work }
        }
    }
}

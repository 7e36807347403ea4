import QtQuick
import Tessellane.Components

// An album as a folder, with some of its works at its corner.
Item {
    id: cover

    required property var album
    // Of a picture on it, large enough to tell the works apart.
    readonly property real diameter: 0.3 * folder.size
    property color borderColor: AppColors.cardBackground
    readonly property var previews: album.previewArtworks.filter(artwork => artwork.previewUrl).slice(0, 3)

    Icon {
        id: folder
        anchors.centerIn: parent
        name: "folder"
        size: Math.max(44, 0.68 * cover.width)
        color: Theme.shade("#F2C14E", "#C8963A")
    }
    Repeater {
        model: cover.previews

        Surface {
            required property var modelData
            required property int index

            x: folder.x + folder.width - 0.85 * width - (cover.previews.length - 1 - index) * 0.65 * width
            y: folder.y + 0.9 * folder.height - 0.75 * height
            width: cover.diameter
            height: width
            radius: width / 2
            color: AppColors.patternBackground
            borderWidth: 1.5
            borderColor: cover.borderColor
            shadows: CardShadow {}

            NetworkImageView {
                anchors { fill: parent; margins: 0.16 * parent.width } // so that no corner leaves the circle
                address: parent.modelData.previewUrl
                asUser: cover.album.isOwner // whose own works may be private
                fit: PictureView.Contain
                hasGround: false
                showLoadingIndicator: false
            }
        }
    }
    Loader {
        anchors { right: parent.right; top: parent.top; margins: 4 }
        active: !cover.album.isPublic
        sourceComponent: Surface {
            implicitWidth: 24
            implicitHeight: 24
            radius: 12
            color: "#6B000000"
            Icon { anchors.centerIn: parent; name: "lock"; size: 12; color: "white" }
        }
    }
}

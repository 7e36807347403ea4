import QtQuick
import Tessellane.Components

// The picture of a work, which fills the room it has or is seen whole in it.
Surface {
    id: cover

    required property var artwork
    // Leaves so much room around the whole picture.
    property real inset: 0

    color: AppColors.patternBackground

    NetworkImageView {
        anchors { fill: parent; margins: cover.inset }
        visible: address !== ""
        address: cover.artwork.previewUrl ?? ""
        asUser: ArtworkLooks.isPrivate(cover.artwork)
        fit: cover.inset > 0 ? PictureView.Contain : PictureView.Cover
        radius: cover.inset > 0 ? 0 : cover.radius
        fadeInDuration: 120
        errorView: missing
    }
    Loader {
        anchors.centerIn: parent
        active: !cover.artwork.previewUrl
        sourceComponent: missing
    }
    Component {
        id: missing
        Icon { name: "image"; outlined: true; size: 36; color: AppColors.symbolOnPattern; opacity: 0.5 }
    }
}

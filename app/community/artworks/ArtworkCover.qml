import QtQuick
import Tessellane.Components

// The picture of a work, which fills the room it has.
Surface {
    id: cover

    required property var artwork

    color: AppColors.panelBackground

    NetworkImageView {
        anchors.fill: parent
        visible: address !== ""
        address: cover.artwork.previewUrl ?? ""
        fit: PictureView.Cover
        radius: cover.radius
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
        Icon { name: "image"; outlined: true; size: 36; color: AppColors.textSecondary; opacity: 0.5 }
    }
}

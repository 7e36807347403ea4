import QtQuick
import Tessellane.Community
import Tessellane.Components

// The whole picture of a work, on the ground that patterns have.
Surface {
    id: cover

    required property var artwork

    color: AppColors.patternBackground

    NetworkImageView {
        anchors { fill: parent; margins: Math.min(8, Math.round(0.06 * cover.width)) }
        visible: address !== ""
        address: cover.artwork.previewUrl ?? ""
        asUser: ArtworkLooks.isPrivate(cover.artwork)
        fit: PictureView.Contain
        hasGround: false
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

import QtQuick
import Tessellane.Components

// One of the pictures of a topic, cut to a square.
Surface {
    property alias address: image.address

    implicitHeight: width
    radius: 10
    color: AppColors.patternBackground

    NetworkImageView {
        id: image
        anchors.fill: parent
        fit: PictureView.Cover
        radius: parent.radius
        fadeInDuration: 200
        showLoadingIndicator: false
    }
}

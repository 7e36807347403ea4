import QtQuick
import Tessellane.Components

// One of the pictures of a topic, whole in a square: most are patterns.
Surface {
    property alias address: image.address

    implicitHeight: width
    radius: 10
    color: AppColors.patternBackground

    NetworkImageView {
        id: image
        anchors { fill: parent; margins: 4 }
        fit: PictureView.Contain
        hasGround: false
        fadeInDuration: 200
        showLoadingIndicator: false
    }
}

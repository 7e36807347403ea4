import QtQuick
import Tessellane.Components

// One of the pictures of a topic, whole in a square: most are patterns.
BlockBox {
    property alias address: image.address

    implicitHeight: width
    color: AppColors.patternBackground
    hasShadow: false

    NetworkImageView {
        id: image
        anchors { fill: parent; margins: 5 }
        fit: PictureView.Contain
        hasGround: false
        fadeInDuration: 200
        showLoadingIndicator: false
    }
}

import QtQuick
import Tessellane.Components

// Shows the picture of a file to crop it. The page around closes with the bytes of what the user framed.
Rectangle {
    id: area

    property alias bytes: cropper.bytes
    property alias aspectRatio: view.aspectRatio
    property alias pictureGround: view.color
    property alias outsideColor: view.outsideColor
    property alias view: view
    readonly property alias busy: cropper.busy
    readonly property bool ready: hasPicture && !busy
    readonly property bool hasPicture: view.pictureRect.width > 0

    function crop() {
        if (ready)
            cropper.crop(view.frame)
    }

    color: cropper.failure ? AppColors.pageBackground : view.color

    PictureCropper {
        id: cropper
        onCropped: picture => {
            if (area.enabled) // else the page is closing already
                Router.back(picture)
        }
        onCropFailed: Layers.tellFailure(Texts.translate("imageCropFailedRetry"))
    }
    CropView {
        id: view
        anchors.fill: parent
        focus: true
        visible: cropper.failure === ""
        enabled: area.ready
        image: cropper.image
    }
    ProgressRing {
        anchors.centerIn: parent
        visible: !area.hasPicture && cropper.failure === ""
        size: 32
    }
    Column {
        anchors.centerIn: parent
        width: Math.min(320, parent.width - 48)
        visible: cropper.failure !== ""
        spacing: 12

        Icon {
            anchors.horizontalCenter: parent.horizontalCenter
            name: "broken_image"
            size: 40
        }
        Label {
            width: parent.width
            text: cropper.failure && Texts.translate(cropper.failure)
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
    }
}

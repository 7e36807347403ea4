import QtQuick
import Tessellane.Components

// Crops a picture of the profile to a square. Closes with the bytes of the cropped picture, or with nothing.
Page {
    id: page

    property alias imageBytes: area.bytes

    actions: TextButton {
        text: Texts.translate("profileSave")
        enabled: area.ready
        onClicked: area.crop()
    }

    CropArea {
        id: area
        anchors { top: parent.top; bottom: buttons.top; bottomMargin: 12; left: parent.left; right: parent.right }
        aspectRatio: 1
    }
    Row {
        id: buttons
        anchors { bottom: parent.bottom; bottomMargin: 16; horizontalCenter: parent.horizontalCenter }
        width: Math.min(parent.width - 32, 480)
        spacing: 12

        OutlinedButton {
            width: (parent.width - parent.spacing) / 2
            text: Texts.translate("cancel")
            enabled: !area.busy
            onClicked: Router.back()
        }
        FilledButton {
            width: (parent.width - parent.spacing) / 2
            text: Texts.translate("profileAvatarCropConfirm")
            loading: area.busy
            enabled: area.ready
            onClicked: area.crop()
        }
    }
}

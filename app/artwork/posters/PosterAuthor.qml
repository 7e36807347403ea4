import QtQuick
import Tessellane.Components

// Who made the work on a poster.
Rectangle {
    id: chip

    required property real unit
    required property real maximumWidth
    required property string name
    required property RemotePicture avatar

    width: Math.min(maximumWidth, Math.ceil(label.implicitWidth) + 51 * unit)
    height: 30 * unit
    radius: height / 2
    color: "#FFFCF6"
    border { width: 1.2 * unit; color: "#F3D6B6" }

    Icon {
        anchors.centerIn: picture
        visible: chip.avatar.state !== RemotePicture.Ready
        name: "person"
        size: 13 * chip.unit
        color: "#A17D65"
    }
    PictureView {
        id: picture
        anchors.verticalCenter: parent.verticalCenter
        x: 13 * chip.unit
        width: 18 * chip.unit
        height: width
        radius: width / 2
        image: chip.avatar.image
    }
    Label {
        id: label
        anchors { left: picture.right; leftMargin: 6 * chip.unit; verticalCenter: parent.verticalCenter }
        width: chip.width - 50 * chip.unit
        text: chip.name
        size: 11 * chip.unit
        font.weight: 800
        color: "#704532"
        elide: Text.ElideRight
        maximumLineCount: 1
    }
}

import QtQuick
import Tessellane.Components
import Tessellane.Editor

// The reference picture as large as it fits, or a sign that it cannot be read.
Item {
    ReferencePicture {
        id: picture

        readonly property real fit: Math.min(parent.width / implicitWidth, parent.height / implicitHeight)

        anchors.centerIn: parent
        width: implicitWidth * fit
        height: implicitHeight * fit
        visible: status === Image.Ready
    }
    Icon {
        anchors.centerIn: parent
        visible: picture.status === Image.Error
        name: "broken_image"
        size: 36
        color: "grey"
    }
}

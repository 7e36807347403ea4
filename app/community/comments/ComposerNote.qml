import QtQuick
import Tessellane.Components

// What goes along with a comment that is being written, such as a picture.
Surface {
    id: note

    property alias text: label.text
    property alias detail: state.text
    property alias tone: state.color
    property var picture
    readonly property bool hasPicture: picture?.width > 0
    property alias closeText: button.text
    property alias canClose: button.enabled

    signal closed()

    implicitHeight: state.visible ? 56 : 36
    radius: 10
    color: AppColors.panelBackground

    Loader {
        id: thumbnail
        x: 6
        anchors.verticalCenter: parent.verticalCenter
        active: note.hasPicture
        sourceComponent: PictureView { width: 44; height: 44; radius: 8; image: note.picture }
    }
    Column {
        anchors { left: thumbnail.right; leftMargin: 8; right: button.left; verticalCenter: parent.verticalCenter }

        Label { id: label; width: parent.width; size: 13; elide: Text.ElideRight }
        Label { id: state; width: parent.width; visible: text !== ""; size: 12; elide: Text.ElideRight }
    }
    IconButton {
        id: button
        anchors { right: parent.right; rightMargin: 4; verticalCenter: parent.verticalCenter }
        implicitWidth: 32
        implicitHeight: 32
        icon.name: "close"
        iconSize: 16
        onClicked: note.closed()
    }
}

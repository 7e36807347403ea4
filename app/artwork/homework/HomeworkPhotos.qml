import QtQuick
import Tessellane.Components

// Photos, one at a time.
FocusScope {
    id: view

    property var photos: []

    implicitHeight: width
    visible: photos.length > 0

    component Step: IconButton {
        required property int by

        anchors { verticalCenter: parent.verticalCenter; margins: 10 }
        visible: view.photos.length > 1
        enabled: view.photos[pager.currentIndex + by] !== undefined
        opacity: enabled ? 1 : 0.4
        fillColor: "#8C2A2928"
        inkColor: "white"
        onClicked: pager.currentIndex += by
    }

    ListView {
        id: pager
        anchors.fill: parent
        clip: true
        orientation: ListView.Horizontal
        snapMode: ListView.SnapOneItem
        highlightRangeMode: ListView.StrictlyEnforceRange
        highlightMoveDuration: Motion.calm
        boundsBehavior: Flickable.StopAtBounds
        spacing: 8
        model: width > 0 ? view.photos : [] // without a place, the list goes to the last one

        delegate: Pressable {
            required property int index
            required property var modelData

            width: pager.width
            height: pager.height
            pressedScale: 0.98
            focusRadius: 16
            text: Texts.translate("homeworkPhotoOpen", {number: index + 1})
            onClicked: Layers.open("Tessellane.Components/PictureViewer",
                                   {pictures: view.photos.map(photo => ({url: photo.url})), index})

            contentItem: NetworkImageView { radius: 16; address: modelData.url }
        }
    }
    Step { anchors.left: parent.left; by: -1; icon.name: "chevron_left"; text: Texts.translate("homeworkPhotoBefore") }
    Step { anchors.right: parent.right; by: 1; icon.name: "chevron_right"; text: Texts.translate("homeworkPhotoNext") }
    Surface {
        anchors { right: parent.right; top: parent.top; margins: 10 }
        width: number.implicitWidth + 16
        height: number.implicitHeight + 8
        visible: view.photos.length > 1
        radius: height / 2
        color: "#8C2A2928"

        Label {
            id: number
            anchors.centerIn: parent
            text: pager.currentIndex + 1 + "/" + view.photos.length
            size: 12
            font.weight: 700
            color: "white"
        }
    }
}

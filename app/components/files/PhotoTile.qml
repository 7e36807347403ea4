import QtQuick
import Tessellane.Components

// One of the photos in a PhotoGrid.
Item {
    id: tile

    required property int index
    required property var modelData
    required property Item view
    required property int place
    required property bool isOnItsWay
    required property real sentPart
    required property real radius
    readonly property bool isDragged: view.dragged === index

    signal removed()

    x: isDragged ? view.pointer.x - view.grabbedAt.x : place % view.columns * (view.side + view.gap)
    y: isDragged ? view.pointer.y - view.grabbedAt.y : Math.floor(place / view.columns) * (view.side + view.gap)
    z: isDragged ? 1 : 0
    width: view.side
    height: view.side
    opacity: isDragged ? 0.92 : 1
    Behavior on x { enabled: tile.view.tilesMakeWay && !tile.isDragged; NumberAnimation { duration: Motion.quick } }
    Behavior on y { enabled: tile.view.tilesMakeWay && !tile.isDragged; NumberAnimation { duration: Motion.quick } }

    Loader {
        anchors.fill: parent
        sourceComponent: tile.modelData.address ? remote : own

        Component { id: own; PictureView { radius: tile.radius; image: tile.modelData.picture } }
        Component { id: remote; NetworkImageView { radius: tile.radius; address: tile.modelData.address } }
    }
    // So that the white symbols can be seen on any photo.
    Rectangle {
        anchors.fill: parent
        radius: tile.radius
        border { width: 1; color: tile.isDragged ? AppColors.accent : AppColors.border }
        gradient: Gradient {
            GradientStop { position: 0; color: "#0A000000" }
            GradientStop { position: 0.5; color: "#05000000" }
            GradientStop { position: 1; color: "#5C000000" }
        }
    }
    DragArea { row: tile; scrolls: true }

    SortHandle {
        anchors { left: parent.left; bottom: parent.bottom; margins: 6 }
        implicitWidth: 24
        implicitHeight: 24
        focusRadius: 8
        row: tile
        columns: tile.view.columns
        Accessible.description: String(tile.index + 1)
        contentItem: Icon { name: "drag_indicator"; size: 18; color: "#D1FFFFFF" }
    }
    IconButton {
        anchors { right: parent.right; top: parent.top; margins: 6 }
        implicitWidth: 28
        implicitHeight: 28
        iconSize: 16
        fillColor: "#57000000"
        inkColor: "white"
        icon.name: "close"
        text: Texts.translate("topicRemoveImage")
        Accessible.description: String(tile.index + 1)
        onClicked: tile.removed()
    }
    Rectangle {
        anchors.fill: parent
        visible: tile.isOnItsWay
        radius: tile.radius
        color: "#57000000"

        Arc {
            anchors.centerIn: parent
            width: 36
            height: 36
            color: "white"
            thickness: 4
            sweep: Math.max(0.03, tile.sentPart)
        }
    }
}

import QtQuick
import Tessellane.Canvas
import Tessellane.Components

// The picture of a layer, which it is dragged by.
SortHandle {
    id: handle

    required property var thumbnail

    focusRadius: 7
    onClicked: row.clicked()

    contentItem: Checkerboard {
        implicitWidth: 34
        implicitHeight: 34
        radius: 4
        cellSize: 4
        firstColor: CanvasDisplay.ground[0]
        secondColor: CanvasDisplay.ground[1]

        PictureView {
            anchors.fill: parent
            radius: 4
            image: handle.thumbnail
        }
    }
}

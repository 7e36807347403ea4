import QtQuick
import Tessellane.Components
import Tessellane.Editor

// The whole reference picture, to zoom and to move.
Item {
    id: view

    function reset() {
        sheet.scale = 1
        sheet.x = sheet.y = 0
    }
    function zoomAt(x: real, y: real, factor: real) {
        const scale = Math.max(0.1, Math.min(sheet.scale * factor, 10))
        sheet.x = x - (x - sheet.x) * scale / sheet.scale
        sheet.y = y - (y - sheet.y) * scale / sheet.scale
        sheet.scale = scale
    }

    clip: true

    Item {
        id: sheet
        width: view.width
        height: view.height
        transformOrigin: Item.TopLeft

        FittedReferencePicture { anchors.fill: parent }
    }
    PinchHandler {
        target: sheet
        minimumScale: 0.1
        maximumScale: 10
        minimumRotation: 0
        maximumRotation: 0
    }
    DragHandler { target: sheet }
    MouseArea {
        anchors.fill: parent
        acceptedButtons: Qt.NoButton
        onWheel: wheel => view.zoomAt(wheel.x, wheel.y, Math.pow(1.2, wheel.angleDelta.y / 120))
    }
}

import QtQuick
import Tessellane.Components

// Lets one zoom and move what lies in it.
Item {
    id: view

    default property alias content: sheet.data
    property real minimumZoom: 0.1
    property real maximumZoom: 10

    function reset() {
        sheet.scale = 1
        sheet.x = sheet.y = 0
    }
    function zoomAt(x: real, y: real, factor: real) {
        const scale = Math.max(minimumZoom, Math.min(sheet.scale * factor, maximumZoom))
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
    }
    PinchHandler {
        target: sheet
        minimumScale: view.minimumZoom
        maximumScale: view.maximumZoom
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

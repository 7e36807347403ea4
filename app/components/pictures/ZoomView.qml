import QtQuick
import Tessellane.Components

// Lets one zoom and move what lies in it, with the pointer, with fingers and with the keys.
Item {
    id: view

    // What it shows, for those who listen.
    property string text

    default property alias content: sheet.data
    property color focusColor: AppColors.accent
    property real minimumZoom: 0.1
    property real maximumZoom: 10
    readonly property alias enlargement: sheet.scale

    // Somebody has let go of it, so far from its place.
    signal dropped(moved: real)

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
    function zoom(factor: real) { zoomAt(width / 2, height / 2, factor) }
    function useKey(key: int): bool {
        const steps = new Map([[Qt.Key_Left, [1, 0]], [Qt.Key_Right, [-1, 0]], [Qt.Key_Up, [0, 1]], [Qt.Key_Down, [0, -1]]])
        if (steps.has(key)) {
            sheet.x += 40 * steps.get(key)[0]
            sheet.y += 40 * steps.get(key)[1]
        } else if (key === Qt.Key_Plus || key === Qt.Key_Equal) {
            zoom(1.2)
        } else if (key === Qt.Key_Minus) {
            zoom(1 / 1.2)
        } else if (key === Qt.Key_0) {
            reset()
        } else {
            return false
        }
        return true
    }

    clip: true
    activeFocusOnTab: true
    Keys.onPressed: event => {
        event.accepted = !(event.modifiers & (Qt.ControlModifier | Qt.AltModifier)) && useKey(event.key)
    }
    Accessible.role: Accessible.Graphic
    Accessible.name: text
    Accessible.description: Texts.translate("zoomKeys")
    Accessible.focusable: true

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
    DragHandler { target: sheet; onActiveChanged: if (!active) view.dropped(sheet.x) }
    MouseArea {
        anchors.fill: parent
        acceptedButtons: Qt.NoButton
        onWheel: wheel => view.zoomAt(wheel.x, wheel.y, Math.pow(1.2, wheel.angleDelta.y / 120))
    }
    Rectangle {
        anchors.fill: parent
        visible: view.activeFocus
        color: "transparent"
        border { width: 2; color: view.focusColor }
    }
}

import QtQuick
import Tessellane.Canvas
import Tessellane.Components

// Lifts the canvas off its ground.
Item {
    id: shadow

    required property CanvasView view
    required property size canvas
    property color color: AppColors.cardShadow

    // Far outside the view nobody sees how far it goes.
    readonly property real leftEdge: Math.max(view.origin.x, -50)
    readonly property real topEdge: Math.max(view.origin.y, -50)
    readonly property real rightEdge: Math.min(view.origin.x + canvas.width * view.cellSide, view.width + 50)
    readonly property real bottomEdge: Math.min(view.origin.y + canvas.height * view.cellSide, view.height + 50)

    anchors.fill: view

    Surface {
        x: shadow.leftEdge
        y: shadow.topEdge
        width: shadow.rightEdge - shadow.leftEdge
        height: shadow.bottomEdge - shadow.topEdge
        visible: width > 0 && height > 0
        color: "white"
        shadows: Shadow { color: shadow.color; y: 6; blur: 18 }
    }
}

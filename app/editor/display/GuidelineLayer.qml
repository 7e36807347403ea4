import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The guidelines over the canvas. Each has a handle at both ends of what the panels leave free.
Item {
    id: guides

    required property CanvasView view
    required property size canvas
    // Of the EditorLayout.
    required property var places
    required property Guidelines lines
    readonly property rect free: Qt.rect(places.left, places.top, width - places.left - places.right,
                                         height - places.top - places.bottom)

    function add(isVertical: bool, position: int) {
        lines.add(isVertical, position)
        CanvasDisplay.change({showGuidelines: true})
    }
    function addInMiddle(isVertical: bool) {
        add(isVertical, Math.round((isVertical ? canvas.width : canvas.height) / 2))
    }
    function manage() {
        Layers.open("Tessellane.Editor/GuidelinesDialog", {guides, middle: view.cornerInMiddle()})
    }

    anchors.fill: view
    visible: CanvasDisplay.settings.showGuidelines

    Repeater {
        model: lines

        Item {
            id: guide

            required property var modelData
            readonly property bool isVertical: modelData.isVertical
            readonly property point origin: guides.view.origin
            readonly property real cellSide: guides.view.cellSide
            readonly property real place: (isVertical ? origin.x : origin.y) + modelData.position * cellSide
            readonly property real start: Math.max(isVertical ? origin.y : origin.x, 0)
            readonly property real end: isVertical ? Math.min(origin.y + guides.canvas.height * cellSide, guides.height)
                                                   : Math.min(origin.x + guides.canvas.width * cellSide, guides.width)
            readonly property real lineWidth: Math.max(1, onPixel(Math.min(cellSide / 20, 2)))

            function onPixel(value: real): real {
                return Math.round(value * Screen.devicePixelRatio) / Screen.devicePixelRatio
            }

            Rectangle {
                x: guide.isVertical ? guide.onPixel(guide.place - width / 2) : guide.start
                y: guide.isVertical ? guide.start : guide.onPixel(guide.place - height / 2)
                width: guide.isVertical ? guide.lineWidth : Math.max(guide.end - guide.start, 0)
                height: guide.isVertical ? Math.max(guide.end - guide.start, 0) : guide.lineWidth
                color: guide.modelData.color
                opacity: 0.8
            }
            Repeater {
                model: [false, true]

                GuidelineHandle {
                    required property bool modelData

                    line: guide.modelData
                    isAtEnd: modelData
                    place: guide.place
                    cellSide: guide.cellSide
                    free: guides.free
                    onMoved: position => lines.move(line.id, Math.round(position))
                }
            }
        }
    }
}

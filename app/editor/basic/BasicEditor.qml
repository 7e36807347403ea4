import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// The calm editor: five tools, the colours and the canvas.
Rectangle {
    id: screen

    required property OpenDocument document
    required property Guidelines lines
    required property EditorKeys keys
    readonly property alias guides: guides
    readonly property real rulerRoom: CanvasDisplay.settings.showRuler ? 20 : 0

    signal modeWanted(string mode)

    color: WorkspaceColors.pageBackground

    Item {
        anchors { top: parent.top; bottom: tools.top; left: parent.left; right: parent.right }

        CanvasShadow {
            view: canvasView
            canvas: screen.document.drawing.size
            color: WorkspaceColors.cardShadow
        }
        EditorCanvas {
            id: canvasView
            anchors.fill: parent
            drawing: screen.document.drawing
            leftInset: screen.rulerRoom
            topInset: topBar.height + screen.rulerRoom
            share: 0.82
        }
        GuidelineLayer {
            id: guides
            view: canvasView
            canvas: screen.document.drawing.size
            // So far inside that its handles are whole.
            places: ({left: 12 + screen.rulerRoom, top: 12 + canvasView.topInset, right: 12, bottom: 12})
            lines: screen.lines
        }
        CanvasRulers {
            anchors.topMargin: topBar.height
            view: canvasView
            canvas: screen.document.drawing.size
        }
        CanvasInfoChip {
            anchors { left: parent.left; bottom: parent.bottom; margins: 12; leftMargin: 12 + screen.rulerRoom }
            visible: CanvasDisplay.settings.showCanvasInfo
            canvas: screen.document.drawing.size
            cell: canvasView.hoveredCell
        }
        ColorCodeHint {
            anchors { right: parent.right; top: parent.top; margins: 12; topMargin: 12 + canvasView.topInset }
            keys: screen.keys
        }
        LeftoverChips {
            anchors { left: parent.left; right: parent.right; top: parent.top }
            anchors { margins: 12; leftMargin: 12 + screen.rulerRoom; topMargin: 12 + canvasView.topInset }
            drawing: screen.document.drawing
        }
    }
    BasicTopBar {
        id: topBar
        width: parent.width
        document: screen.document
        onViewReset: canvasView.fitToView()
        onModeWanted: mode => screen.modeWanted(mode)
    }
    BasicTools {
        id: tools
        anchors.bottom: parent.bottom
        width: parent.width
        drawing: screen.document.drawing
        isReady: screen.document.state === OpenDocument.Ready
    }
}

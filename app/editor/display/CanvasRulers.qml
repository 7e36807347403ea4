import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// Count the columns and rows along the upper and the left edge of the view.
Item {
    id: rulers

    required property CanvasView view
    required property size canvas
    readonly property int thickness: 20

    anchors.fill: view
    visible: CanvasDisplay.settings.showRuler

    component Ruler: CanvasRuler {
        cellSide: rulers.view.cellSide
        ink: WorkspaceColors.textPrimary
        ground: WorkspaceColors.edge
    }

    Ruler {
        x: rulers.thickness
        width: parent.width - x
        height: rulers.thickness
        count: rulers.canvas.width
        origin: rulers.view.origin.x - x
    }
    Ruler {
        y: rulers.thickness
        width: rulers.thickness
        height: parent.height - y
        isUpright: true
        count: rulers.canvas.height
        origin: rulers.view.origin.y - y - rulers.y // they may begin below a bar
    }
    Rectangle { width: rulers.thickness; height: rulers.thickness; color: WorkspaceColors.edge }
    InnerCorners { y: rulers.thickness; x: y; width: parent.width - x; color: WorkspaceColors.edge }
}

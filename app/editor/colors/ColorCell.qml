import QtQuick
import Tessellane.Components

// A colour in a ColorGrid.
SwatchButton {
    id: cell

    default property alias picture: body.data
    required property string code
    required property color color
    readonly property Item grid: GridView.view
    readonly property bool isThere: index >= 0 // until its colour leaves the list
    readonly property bool isCurrent: isThere && grid?.currentRow === index
    readonly property bool isDragged: isThere && grid?.dragged === index
    readonly property bool isTarget: grid?.target === index && !isDragged
    property bool wasMoved: false

    z: isDragged ? 1 : 0
    text: code
    onClicked: if (!wasMoved && isThere) grid.picked(index)

    contentItem: Item {
        id: body
        opacity: cell.isDragged ? 0.9 : 1
        scale: cell.isDragged ? 1.15 : 1
        transform: Translate { id: shift }
    }

    Loader { // what is left in the place of the dragged one
        anchors.fill: body
        active: cell.isDragged
        sourceComponent: ShaderEffectSource { sourceItem: body; opacity: 0.25 }
    }
    Timer {
        interval: 300
        running: pointer.active && cell.pressed && cell.grid.canMove
        onTriggered: cell.grid.dragged = cell.index
    }
    PointHandler {
        id: pointer

        onActiveChanged: {
            if (active)
                cell.wasMoved = false
            else if (cell.isDragged)
                cell.grid.drop()
            shift.x = shift.y = 0
        }
        onPointChanged: {
            if (!active || !cell.isDragged)
                return
            shift.x = point.position.x - point.pressPosition.x
            shift.y = point.position.y - point.pressPosition.y
            cell.wasMoved = true
            cell.grid.target = cell.grid.indexAt(cell.x + point.position.x, cell.y + point.position.y)
        }
        onCanceled: cell.grid.target = -1
    }
}

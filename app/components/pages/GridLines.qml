import QtQuick

// Squared paper.
Item {
    id: grid

    property color color
    readonly property real cellSize: 24

    Repeater {
        model: Math.ceil(grid.width / grid.cellSize)
        Rectangle {
            required property int index
            x: index * grid.cellSize
            width: 1
            height: grid.height
            color: grid.color
        }
    }
    Repeater {
        model: Math.ceil(grid.height / grid.cellSize)
        Rectangle {
            required property int index
            y: index * grid.cellSize
            width: grid.width
            height: 1
            color: grid.color
        }
    }
}

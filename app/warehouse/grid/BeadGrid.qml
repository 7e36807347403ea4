import QtQuick
import Tessellane.Warehouse

// Beads below the titles of their series. Tab leads to one of them, the arrow keys to the others.
Item {
    id: grid

    required property BeadGridCells cells
    // The part that can be seen.
    property real visibleTop: 0
    property real visibleHeight: 0
    property int current: 0
    // Whether the colours that the user has stand out by their frames, with their numbers in the corner.
    property bool marksOwned: false
    readonly property int tabStop: Math.max(cells.first, Math.min(current, cells.last))

    signal chosen(bead: var)

    function look() { cells.look(visibleTop, visibleHeight) }
    function focusOn(number: int) {
        if (number >= cells.first && number <= cells.last)
            places.itemAt(cells.rowOf(number)).forceActiveFocus(Qt.TabFocusReason)
    }

    implicitHeight: cells.height
    onWidthChanged: cells.setWidth(width)
    onVisibleTopChanged: look()
    onVisibleHeightChanged: look()

    Keys.onLeftPressed: focusOn(current - 1)
    Keys.onRightPressed: focusOn(current + 1)
    Keys.onUpPressed: focusOn(cells.nearestInLine(current, -1))
    Keys.onDownPressed: focusOn(cells.nearestInLine(current, 1))

    Repeater {
        model: grid.cells.titles.length

        SeriesTitle {
            required property int index

            anchors { left: parent?.left; right: parent?.right }
            y: series.top
            visible: series.colorsOfSeries > 0
            series: grid.cells.titles[index]
        }
    }
    Repeater {
        id: places
        model: grid.cells

        BeadCell {
            required property int number
            required property point place

            x: place.x
            y: place.y
            width: grid.cells.cellSize
            height: width
            marksOwned: grid.marksOwned
            visible: number >= 0
            focusPolicy: number === grid.tabStop || activeFocus ? Qt.StrongFocus : Qt.ClickFocus
            onActiveFocusChanged: if (activeFocus) grid.current = number
            onNumberChanged: if (activeFocus) grid.current = number
            onClicked: grid.chosen(bead)
        }
    }
}

import QtQuick
import Tessellane.Canvas
import Tessellane.Components
import Tessellane.Editor

// Colours to pick, each a ColorCell. Holding one for a moment lets the user drag it before another one.
SwatchGrid {
    id: grid

    required property OfferedColors colors
    property bool canMove: false
    // Comes into view whenever it changes.
    property var current: Tools.paint
    property int currentRow: -1
    // Shown when there are no colours, whatever the filter.
    property string emptyText: Texts.translate("editorNoColors")

    property int dragged: -1
    property int target: -1

    signal picked(index: int)

    function findCurrent() {
        currentRow = colors.rowOf(current)
    }
    function showCurrent() {
        findCurrent()
        if (currentRow >= 0)
            currentIndex = currentRow
    }
    function drop() {
        const from = dragged
        const to = target
        dragged = target = -1
        if (to >= 0 && to !== from)
            colors.move(from, to)
    }

    model: colors.isLoading ? null : colors
    interactive: dragged < 0
    onCurrentChanged: showCurrent()
    onCountChanged: if (colors.query === "") soon.restart()

    onWidthChanged: soon.restart()

    Connections {
        target: grid.colors
        function onChanged() { grid.findCurrent() }
    }
    // Once the view has its size and knows the new colours.
    Timer {
        id: soon
        interval: 0
        onTriggered: {
            const index = grid.currentIndex
            grid.currentIndex = -1 // or its colour stays where it was before the cells changed their size
            grid.currentIndex = index
            grid.showCurrent()
            grid.positionViewAtIndex(grid.currentIndex, GridView.Center)
            if (grid.flow === GridView.FlowLeftToRight) { // no line is cut at the top
                const start = grid.originY - grid.topMargin
                grid.contentY = start + Math.floor((grid.contentY - start) / grid.cellHeight) * grid.cellHeight
            }
        }
    }

    ProgressRing {
        parent: grid
        anchors.centerIn: parent
        visible: grid.colors.isLoading
        size: 20
        color: grid.inkColor
    }
    Label {
        parent: grid
        anchors.centerIn: parent
        width: parent.width - 24
        visible: grid.count === 0 && !grid.colors.isLoading
        text: {
            if (grid.colors.isPaletteEmpty)
                return grid.emptyText
            return Texts.translate(grid.colors.query.trim() === "" ? "editorNoColors" : "editorNoSearchResults")
        }
        size: 11
        color: grid.inkColor
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }
}

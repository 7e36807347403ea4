import QtQuick
import QtQuick.Templates as T
import Tessellane.Components
import Tessellane.Editor

// Colours to pick, each a ColorCell. Holding one for a moment lets the user drag it before another one.
GridView {
    id: grid

    required property OfferedColors colors
    property bool canMove: false
    property color inkColor: Theme.onSurfaceVariant
    // Shown when there are no colours, whatever the filter.
    property string emptyText: Texts.translate("editorNoColors")

    readonly property int perLine: flow === GridView.FlowTopToBottom ? 1 : Math.max(1, Math.floor(width / cellWidth))
    property int dragged: -1
    property int target: -1

    signal picked(index: int)

    function focusOn(index: int) {
        if (index < 0 || index >= count)
            return
        currentIndex = index
        currentItem.forceActiveFocus(Qt.TabFocusReason)
    }
    function drop() {
        const from = dragged
        const to = target
        dragged = target = -1
        if (to >= 0 && to !== from)
            colors.move(from, to)
    }

    model: colors.isLoading ? null : colors
    boundsBehavior: Flickable.StopAtBounds
    interactive: dragged < 0
    clip: true
    highlightMoveDuration: Motion.reduced ? 0 : 300

    // Tab leads to one colour, the arrow keys to the others.
    keyNavigationEnabled: false
    Keys.onLeftPressed: focusOn(currentIndex - 1)
    Keys.onRightPressed: focusOn(currentIndex + 1)
    Keys.onUpPressed: focusOn(currentIndex - perLine)
    Keys.onDownPressed: focusOn(currentIndex + perLine)

    T.ScrollBar.vertical: ThinScrollBar { color: grid.inkColor }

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

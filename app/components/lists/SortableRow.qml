import QtQuick
import Tessellane.Components

// A row of a SortableList, whose view it needs.
BareButton {
    id: row

    required property int index
    required property SortableList view
    readonly property bool isDragged: view.dragged === index
    // Only one row is a stop for the Tab key. The buttons in it have the same policy.
    readonly property int idleFocusPolicy: ListView.isCurrentItem ? Qt.StrongFocus : Qt.ClickFocus

    width: view.width
    height: view.rowHeight
    z: isDragged ? 1 : 0
    hoverEnabled: true
    focusPolicy: activeFocus ? Qt.StrongFocus : idleFocusPolicy
    Keys.onUpPressed: view.focusRow(index - 1, Qt.BacktabFocusReason)
    Keys.onDownPressed: view.focusRow(index + 1, Qt.TabFocusReason)
    onActiveFocusChanged: if (activeFocus) view.currentIndex = index
    // What waits to be used again is only not drawn: keyboard and screen reader would still find it.
    ListView.onPooled: visible = false
    ListView.onReused: visible = true

    transform: Translate {
        y: row.view.shiftOf(row.index)
        Behavior on y {
            enabled: row.view.rowsMakeWay && !row.isDragged
            NumberAnimation { duration: Motion.quick }
        }
    }
}

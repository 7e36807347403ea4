import QtQuick
import Tessellane.Components

// The entries of a menu, one below the other. The arrow keys lead from one to the next.
ScrollingColumn {
    function goToEnd(isLast: bool) {
        const first = contentItem.nextItemInFocusChain(true)
        const entry = isLast ? first.nextItemInFocusChain(false) : first
        entry.forceActiveFocus(Qt.TabFocusReason)
    }

    focus: true
    Accessible.role: Accessible.PopupMenu
    Keys.onUpPressed: focusItem.nextItemInFocusChain(false).forceActiveFocus(Qt.BacktabFocusReason)
    Keys.onDownPressed: focusItem.nextItemInFocusChain(true).forceActiveFocus(Qt.TabFocusReason)
    Keys.onPressed: event => {
        if (event.key === Qt.Key_Home || event.key === Qt.Key_End)
            goToEnd(event.key === Qt.Key_End)
    }
}

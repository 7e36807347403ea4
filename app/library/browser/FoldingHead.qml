import QtQuick
import Tessellane.Components

// Holds what stands above the works. It makes room for them while one scrolls down, and comes back as soon as one
// scrolls up, or only at the top. The works keep their places meanwhile: it only covers less of them.
Item {
    id: head

    // What is scrolled below it, if anything is.
    property PagedListView list
    // How much of it goes away.
    required property real foldingHeight
    // Somebody needs it now.
    property bool isHeld: false
    property bool comesBackAtTop: false

    readonly property real position: list?.position ?? 0
    property bool isFolded: false
    // Where one began to scroll towards the other state.
    property real start: 0
    property real fold: (isFolded || comesBackAtTop) && !isHeld ? foldingHeight : 0
    readonly property Item focusItem: Window.activeFocusItem

    function comeBack() {
        isFolded = false
        start = position
    }

    Keys.forwardTo: list ? [list] : [] // so that the keys scroll it from here, too
    y: -Math.min(fold, position) // above the first works, there would be nothing in its place
    onListChanged: comeBack()
    onPositionChanged: {
        start = isFolded ? Math.max(start, position) : Math.min(start, position)
        if (isFolded ? start - position > 12 : position - start > 48) {
            isFolded = !isFolded
            start = position
        }
    }
    onFocusItemChanged: {
        let item = focusItem
        while (item && item !== head)
            item = item.parent
        if (item)
            comeBack()
    }

    Behavior on fold { NumberAnimation { duration: Motion.calm; easing: Motion.easeOutCubic } }
}

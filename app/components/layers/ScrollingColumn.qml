import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// A column that scrolls when it gets less height than it wants, and keeps the focused item in view.
Flickable {
    id: view

    default property alias content: column.data
    property alias spacing: column.spacing
    property alias topPadding: column.topPadding
    property alias bottomPadding: column.bottomPadding
    // The room at both sides, which scrolls along.
    property real margin: 0
    property real endMargin: margin
    // How much of its upper part lies under something else.
    property real covered: 0
    // The part of the content that stays in sight by itself now, if any.
    property Item stuck
    // Looks for the focused item when there is less room, as for a keyboard on the screen.
    property bool followsFocusOnResize: true
    readonly property Item focusItem: Window.activeFocusItem

    // Where a focused button is turned off, as while it works, whatever lies around it has the keyboard.
    function isControlFocused(): bool { return focusItem?.activeFocusOnTab || focusItem?.visualFocus !== undefined }
    // Scrolls no further than needed, or so far that the item lies in the middle.
    function show(item: Item, inTheMiddle: bool) {
        let above = item
        while (above && above !== column && above !== stuck)
            above = above.parent
        if (above !== column)
            return
        const room = 8 // for what surrounds a focused item
        const highest = item.mapToItem(column, 0, 0).y - room - covered
        const lowest = highest + covered + item.height + 2 * room - height
        const wanted = inTheMiddle ? (highest + lowest) / 2 : Math.max(lowest, Math.min(contentY, highest))
        scrollTo(wanted)
    }
    function scrollTo(position: real) {
        column.forceLayout() // there may be more to see since
        contentY = Math.max(0, Math.min(position, contentHeight - height))
    }

    implicitWidth: column.implicitWidth
    implicitHeight: column.implicitHeight
    contentHeight: column.implicitHeight
    boundsBehavior: Flickable.StopAtBounds
    interactive: contentHeight > height
    clip: interactive

    Keys.onPressed: event => {
        const page = 0.9 * (height - covered)
        const wanted = new Map([[Qt.Key_PageDown, contentY + page], [Qt.Key_PageUp, contentY - page],
                                [Qt.Key_Home, 0], [Qt.Key_End, contentHeight]]).get(event.key)
        event.accepted = interactive && wanted !== undefined
        if (event.accepted)
            scrollTo(wanted)
    }

    // What one presses is in sight, and moving it would cost the reader his place. The present choice of a dialog that
    // opens may not be.
    onFocusItemChanged: {
        if (isControlFocused() && (focusItem.visualFocus !== false || focusItem.focusReason === Qt.PopupFocusReason))
            show(focusItem, false)
    }
    onHeightChanged: if (followsFocusOnResize && isControlFocused()) show(focusItem, true)

    T.ScrollBar.vertical: ThinScrollBar { topPadding: padding + view.covered }

    Column {
        id: column
        x: view.margin
        width: view.width - view.margin - view.endMargin
    }
}

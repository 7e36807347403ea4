import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// Colours side by side. Tab leads to one of them, the arrow keys to the others.
GridView {
    id: grid

    property color inkColor: AppColors.textSecondary
    readonly property int perLine: flow === GridView.FlowTopToBottom ? 1 : Math.max(1, Math.floor(width / cellWidth))

    function focusOn(index: int) {
        if (index < 0 || index >= count)
            return
        currentIndex = index
        currentItem.forceActiveFocus()
        currentItem.focusReason = Qt.TabFocusReason // it may have had the focus since the line before
    }

    boundsBehavior: Flickable.StopAtBounds
    clip: true
    cacheBuffer: 0 // a colour is made in no time, but may not be in the making when it or the view goes
    highlightMoveDuration: Motion.reduced ? 0 : 300

    keyNavigationEnabled: false
    Keys.onLeftPressed: focusOn(currentIndex - 1)
    Keys.onRightPressed: focusOn(currentIndex + 1)
    Keys.onUpPressed: focusOn(currentIndex - perLine)
    Keys.onDownPressed: focusOn(currentIndex + perLine)

    T.ScrollBar.vertical: ThinScrollBar { color: grid.inkColor }
}

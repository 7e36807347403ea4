import QtQuick
import QtQuick.Templates as T
import Tessellane.Components

// A row to choose from, in a menu or a list of options. The arrow keys lead from one row to the next.
T.MenuItem {
    id: row

    property color fill: "transparent"
    property real radius: 0

    implicitWidth: implicitContentWidth + leftPadding + rightPadding
    implicitHeight: implicitContentHeight + topPadding + bottomPadding
    focusPolicy: Qt.StrongFocus
    Accessible.name: text
    Accessible.onPressAction: clicked()

    Keys.onReturnPressed: event => { if (!event.isAutoRepeat) clicked() }
    Keys.onEnterPressed: event => { if (!event.isAutoRepeat) clicked() }
    Keys.onUpPressed: nextItemInFocusChain(false).forceActiveFocus(Qt.BacktabFocusReason)
    Keys.onDownPressed: nextItemInFocusChain(true).forceActiveFocus(Qt.TabFocusReason)

    background: Rectangle {
        radius: row.radius
        color: row.fill
        Behavior on color { ColorAnimation { duration: Motion.calm } }

        StateLayer {
            anchors.fill: parent
            control: row
            pressed: row.down
            radius: row.radius
            color: AppColors.textPrimary
        }
    }
}

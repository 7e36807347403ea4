import QtQuick
import Tessellane.Components

// A row to choose from, in a menu or a list of options. The arrow keys lead from one row to the next.
BareButton {
    id: row

    property color fill: "transparent"
    property real radius: 0

    focusRadius: radius
    focusGap: 0 // or its neighbours and the edge of the list would cover the ring
    hoverEnabled: true
    Accessible.role: Accessible.checkable ? Accessible.RadioButton : Accessible.Button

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
            color: row.scheme.textPrimary
        }
    }
}

import QtQuick
import Tessellane.Components

// Lets a colour of the pattern stand out on the board. Tells its code and how many beads it takes.
SwatchButton {
    // A BoardColor.
    required property var bead
    property bool selected: false
    property bool isDone: false

    // A click leaves the keys with the board.
    focusPolicy: GridView.isCurrentItem || activeFocus ? Qt.TabFocus : Qt.NoFocus
    focusRadius: 14
    focusGap: 0
    text: `${bead.code} ×${bead.count}` + (isDone ? ", " + Texts.translate("workflowStatusDone") : "")
    Accessible.checkable: true
    Accessible.checked: selected
}

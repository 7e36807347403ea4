import QtQuick
import Tessellane.Components
import Tessellane.Console

// Turns the pages of a NumberedList. It is the foot of its page, and there only when there is something to turn.
FocusScope {
    id: pager

    required property NumberedList list

    // At either end one of the buttons is off, so the other gets the keyboard.
    function turn(button: Item, other: Item, step: int) {
        const hadFocus = button.activeFocus
        list.page += step
        if (hadFocus && !button.enabled)
            other.forceActiveFocus(Qt.TabFocusReason)
    }

    anchors.bottom: parent?.bottom
    width: parent?.width ?? 0
    height: visible ? 56 : 0
    visible: list.pageCount > 1

    Divider { width: parent.width }
    Row {
        anchors.centerIn: parent
        spacing: 12

        IconButton {
            id: back
            icon.name: "chevron_left"
            text: Texts.translate("adminPreviousPage")
            enabled: pager.list.page > 1
            onClicked: pager.turn(back, forth, -1)
        }
        Label {
            anchors.verticalCenter: parent.verticalCenter
            text: pager.list.page + " / " + pager.list.pageCount
            font.weight: 700
        }
        IconButton {
            id: forth
            icon.name: "chevron_right"
            text: Texts.translate("adminNextPage")
            enabled: pager.list.page < pager.list.pageCount
            onClicked: pager.turn(forth, back, 1)
        }
    }
}

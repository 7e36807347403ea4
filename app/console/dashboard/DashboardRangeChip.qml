import QtQuick
import Tessellane.Components
import Tessellane.Console

// Chooses how many days the dashboard looks back.
BareButton {
    id: chip

    property bool selected: false

    focusRadius: 18
    hoverEnabled: true
    Accessible.role: Accessible.RadioButton
    Accessible.checkable: true
    Accessible.checked: selected

    contentItem: Rectangle {
        implicitWidth: label.implicitWidth + 28
        implicitHeight: 32
        radius: 16
        color: chip.selected ? DashboardLooks.cyan : Qt.alpha("white", chip.hovered ? 0.2 : 0.12)

        Behavior on color { ColorAnimation { duration: Motion.calm } }

        Label {
            id: label
            anchors.centerIn: parent
            text: chip.text
            size: 13
            font.weight: chip.selected ? 700 : 500
            color: chip.selected ? "black" : DashboardLooks.quietInk
        }
    }
}

import QtQuick
import Tessellane.Components

// A colour of a palette with its code.
SwatchButton {
    id: chip

    required property color color
    property bool isChosen: false
    readonly property bool isClear: color.a === 0
    readonly property color inkColor: isClear ? AppColors.textPrimary : Ink.on(color)

    focusRadius: 11
    Accessible.checkable: true
    Accessible.checked: isChosen

    contentItem: Surface {
        radius: 8
        color: chip.color
        borderWidth: chip.isChosen ? 2 : 1
        borderColor: chip.isChosen ? AppColors.accent : AppColors.border

        StateLayer {
            anchors.fill: parent
            control: chip
            pressed: chip.down
            radius: 8
            color: chip.inkColor
        }
        Icon {
            anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 8 }
            name: chip.isChosen ? "check_circle" : chip.isClear ? "block" : ""
            size: 18
            color: chip.inkColor
        }
        Label {
            anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 4 }
            text: chip.text
            size: 10
            color: chip.inkColor
            horizontalAlignment: Text.AlignHCenter
            elide: Text.ElideRight
        }
    }
}

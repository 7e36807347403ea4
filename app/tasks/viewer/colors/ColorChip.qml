import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// A colour in the bar below the board, with its code and number on it.
BoardColorButton {
    id: chip

    contentItem: Item {
        Item {
            anchors.centerIn: parent
            width: 54
            height: 54

            Surface {
                id: sample
                anchors { fill: parent; margins: 3 }
                radius: 11
                color: chip.bead.hex
                borderWidth: 1
                borderColor: AppColors.border
            }
            Column {
                anchors { left: parent.left; right: parent.right; margins: 7; verticalCenter: parent.verticalCenter }

                Label {
                    width: parent.width
                    text: chip.bead.code
                    size: 14
                    font.weight: 700
                    color: Ink.on(sample.color)
                    horizontalAlignment: Text.AlignHCenter
                    elide: Text.ElideRight
                    shrinks: true
                }
                Label {
                    width: parent.width
                    text: `×${chip.bead.count}`
                    size: 11
                    color: Ink.on(sample.color)
                    horizontalAlignment: Text.AlignHCenter
                    elide: Text.ElideRight
                    shrinks: true
                }
            }
            Surface {
                anchors.fill: parent
                radius: 14
                visible: chip.selected
                color: "transparent"
                borderWidth: 2.5
                borderColor: AppColors.accent
            }
            DoneMark { visible: chip.isDone; anchors { right: parent.right; top: parent.top } }
        }
    }
}

import QtQuick
import Tessellane.Components
import Tessellane.Tasks

// A colour among all of the pattern, round as a bead, with its code and number below.
BoardColorButton {
    id: dot

    contentItem: Item {
        Column {
            anchors.centerIn: parent
            width: Math.min(parent.width, 56)
            spacing: 1

            Surface {
                id: sample
                anchors.horizontalCenter: parent.horizontalCenter
                width: 38
                height: 38
                radius: 19
                color: dot.bead.hex
                borderWidth: dot.selected ? 2.5 : 1
                borderColor: dot.selected ? AppColors.accent : AppColors.border
                shadows: Shadow { color: dot.selected ? Qt.alpha(sample.color, 0.5) : "transparent"; blur: 6 }

                Icon {
                    anchors.centerIn: parent
                    visible: dot.selected
                    name: "check"
                    size: 20
                    color: Ink.on(sample.color)
                }
                DoneMark { visible: dot.isDone; anchors { right: parent.right; top: parent.top; margins: -3 } }
            }
            Label {
                width: parent.width
                text: dot.bead.code
                size: 13
                font.weight: 700
                horizontalAlignment: Text.AlignHCenter
                elide: Text.ElideRight
                shrinks: true
            }
            Label {
                width: parent.width
                text: `×${dot.bead.count}`
                size: 11
                color: AppColors.textSecondary
                horizontalAlignment: Text.AlignHCenter
                elide: Text.ElideRight
                shrinks: true
            }
        }
    }
}

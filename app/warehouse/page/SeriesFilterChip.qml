import QtQuick
import Tessellane.Components

// A series to look at. Special beads stand out.
Pressable {
    id: chip

    property bool selected: false
    property bool hasFinish: false
    readonly property color inkColor: selected ? AppColors.textOnAccent
                                               : hasFinish ? AppColors.accent : AppColors.textSecondary

    focusRadius: 17

    contentItem: Surface {
        implicitWidth: Math.max(40, content.width + 24)
        implicitHeight: 40
        radius: 14
        color: chip.selected ? AppColors.accent : AppColors.panelBackground
        borderWidth: chip.selected ? 0 : 1
        borderColor: chip.hasFinish ? Qt.alpha(AppColors.accent, 0.5) : AppColors.border

        Row {
            id: content
            anchors.centerIn: parent

            Label {
                text: chip.text
                size: 13.5
                font.weight: chip.selected || chip.hasFinish ? 700 : 500
                color: chip.inkColor
            }
            Icon {
                anchors.verticalCenter: parent.verticalCenter
                visible: name !== ""
                name: chip.icon.name
                size: 18
                color: chip.inkColor
            }
        }
    }
}

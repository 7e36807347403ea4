import QtQuick
import Tessellane.Components

// A part of a brand's colours to choose.
Pressable {
    id: chip

    property bool selected: false

    focusRadius: 21
    Accessible.checkable: true
    Accessible.checked: selected

    contentItem: Surface {
        implicitWidth: label.implicitWidth + 28
        implicitHeight: 36
        radius: 18
        color: chip.selected ? AppColors.accentSoft : AppColors.panelBackground
        borderWidth: chip.selected ? 1.5 : 1
        borderColor: chip.selected ? AppColors.accent : AppColors.border

        Label {
            id: label
            anchors.centerIn: parent
            text: chip.text
            size: 13
            font.weight: chip.selected ? 700 : 500
            color: chip.selected ? AppColors.accent : AppColors.textPrimary
        }
    }
}

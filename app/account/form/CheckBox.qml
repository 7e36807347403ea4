import QtQuick
import Tessellane.Components

// A box to tick. It shows `checked`, which its owner changes when it is clicked.
BareButton {
    id: box

    // Stands beside it. Without one, the text is only read aloud.
    property string caption

    focusRadius: 9
    hoverEnabled: true
    Accessible.role: Accessible.CheckBox
    Accessible.checkable: true
    Accessible.checked: checked
    Accessible.onToggleAction: if (enabled) clicked()

    contentItem: Item {
        implicitWidth: mark.width
        implicitHeight: Math.max(mark.height, captionLabel.height)

        Surface {
            id: mark
            width: 20
            height: 20
            radius: 6
            color: box.checked ? AppColors.accent : AppColors.cardBackground
            borderWidth: 1.5
            borderColor: box.checked || box.hovered ? AppColors.accent : AppColors.textSecondary

            Icon {
                anchors.centerIn: parent
                name: "check"
                size: 15
                color: AppColors.textOnAccent
                opacity: box.checked ? 1 : 0
                Behavior on opacity { NumberAnimation { duration: Motion.quick } }
            }
        }
        Label {
            id: captionLabel
            x: mark.width + 10
            width: parent.width - x
            visible: text !== ""
            height: visible ? implicitHeight : 0
            text: box.caption
            size: 13
            leading: 1.5
            wrapMode: Text.Wrap
        }
    }
}

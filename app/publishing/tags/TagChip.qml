import QtQuick
import Tessellane.Components

// A tag of a work, which goes when it is pressed.
Pressable {
    id: chip

    property string tag

    text: "#" + tag
    focusRadius: 16
    Accessible.description: Texts.translate("commonDelete")

    contentItem: Surface {
        implicitWidth: Math.min(220, label.implicitWidth + 38)
        implicitHeight: 32
        radius: 16
        color: AppColors.accentSoft

        Label {
            id: label
            x: 12
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - 38
            text: chip.text
            size: 13
            font.weight: 600
            color: AppColors.accent
            elide: Text.ElideRight
        }
        Icon {
            anchors { right: parent.right; rightMargin: 8; verticalCenter: parent.verticalCenter }
            name: "close"
            size: 14
        }
    }
}

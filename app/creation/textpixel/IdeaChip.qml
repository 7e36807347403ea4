import QtQuick
import Tessellane.Components

// Something that one could make, with a little picture.
Pressable {
    id: chip

    property alias picture: icon.kind

    pressedScale: 0.95
    focusRadius: 23

    contentItem: Surface {
        implicitWidth: label.x + label.implicitWidth + 16
        implicitHeight: 40
        radius: 20
        color: AppColors.cardBackground
        borderWidth: 1
        borderColor: chip.hovered ? AppColors.accent : AppColors.border

        IdeaIcon {
            id: icon
            x: 12
            anchors.verticalCenter: parent.verticalCenter
        }
        Label {
            id: label
            x: 52
            anchors.verticalCenter: parent.verticalCenter
            width: parent.width - x - 16
            text: chip.text
            font.weight: 700
            elide: Text.ElideRight
        }
    }
}

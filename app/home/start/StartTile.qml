import QtQuick
import Tessellane.Components

PressableCard {
    id: tile

    property color tone
    property color fill: Qt.alpha(tone, 0.14)

    implicitHeight: 96
    focusRadius: 17

    contentItem: Surface {
        radius: 14
        color: AppColors.cardBackground
        borderWidth: 1
        borderColor: tile.hovered ? AppColors.accent : AppColors.border

        IconBadge {
            id: badge
            anchors.horizontalCenter: parent.horizontalCenter
            y: 12
            width: 36
            height: 36
            symbol: tile.icon.name
            tone: tile.tone
            color: tile.fill
        }
        Label {
            anchors { left: parent.left; right: parent.right; top: badge.bottom; bottom: parent.bottom; margins: 4 }
            text: tile.text
            size: 12.5
            leading: 1.2
            font.weight: 700
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
    }
}

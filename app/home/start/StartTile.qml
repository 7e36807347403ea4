import QtQuick
import Tessellane.Components

PressableCard {
    id: tile

    property color tone
    // The way for most people.
    property bool isMain: false

    implicitHeight: 96
    focusRadius: 17

    contentItem: Surface {
        radius: 14
        color: Ground.onPaper ? AppColors.noteBackground : AppColors.cardBackground
        gradientColors: tile.isMain ? AppColors.mainGradient : []
        gradientEnd: Qt.point(1, 1)
        borderWidth: tile.isMain ? 0 : 1
        borderColor: tile.hovered ? AppColors.accent : AppColors.border

        IconBadge {
            id: badge
            anchors.horizontalCenter: parent.horizontalCenter
            y: 12
            width: 36
            height: 36
            symbol: tile.icon.name
            tone: tile.isMain ? "white" : tile.tone
            color: Qt.alpha(tone, 0.14)
        }
        Label {
            anchors { left: parent.left; right: parent.right; top: badge.bottom; bottom: parent.bottom; margins: 4 }
            text: tile.text
            color: tile.isMain ? "white" : AppColors.textPrimary
            size: 12.5
            leading: 1.2
            font.weight: 700
            horizontalAlignment: Text.AlignHCenter
            wrapMode: Text.Wrap
        }
    }
}

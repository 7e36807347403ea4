import QtQuick
import Tessellane.Components

// Something that an artwork allows or not, on a tile that is violet while it does.
FormSwitch {
    id: tile

    // Of its symbol and its switch.
    property color tone: AppColors.accent

    padding: 0
    horizontalPadding: 0
    verticalPadding: 0
    radius: 16

    PressFeedback { id: feedback }

    contentItem: Surface {
        implicitHeight: Math.max(34, texts.height) + 24
        radius: tile.radius
        color: tile.isOn ? AppColors.accentSoft : AppColors.noteBackground
        borderWidth: tile.isOn ? 1.5 : 1
        borderColor: tile.isOn || tile.hovered ? AppColors.accent : AppColors.border
        scale: feedback.pressed ? 0.985 : 1
        Behavior on scale { NumberAnimation { duration: Motion.quick; easing: Motion.easeOutCubic } }

        IconBadge {
            id: badge
            x: 12
            anchors.verticalCenter: parent.verticalCenter
            implicitWidth: 34
            implicitHeight: 34
            symbol: tile.icon.name
            tone: tile.isOn ? tile.tone : AppColors.textSecondary
        }
        Column {
            id: texts
            anchors { left: badge.right; right: mark.left; verticalCenter: parent.verticalCenter; margins: 12 }
            spacing: 2

            Label {
                width: parent.width
                text: tile.text
                font.weight: 700
                opacity: tile.isOn ? 1 : 0.85
                wrapMode: Text.Wrap
            }
            Label {
                width: parent.width
                text: tile.detail
                size: 12
                leading: 1.35
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
        Icon {
            id: mark
            anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter }
            name: tile.isOn ? "toggle_on" : "toggle_off"
            size: 36
            color: tile.isOn ? tile.tone : AppColors.textSecondary
        }
    }
}

import QtQuick
import Tessellane.Components
import Tessellane.Shell

SectionButton {
    id: tile

    property real symbolSize: 19

    implicitWidth: 212
    implicitHeight: 54
    pressedScale: 1
    focusRadius: 18
    Behavior on highlight { NumberAnimation { duration: Motion.calm; easing: Motion.standard } }

    background: Rectangle {
        radius: 16
        color: Qt.alpha(ShellColors.entryFill, ShellColors.entryFill.a * tile.highlight)

        Rectangle {
            anchors.fill: parent
            radius: 16
            color: tile.looksPressed ? "#24B07CFF" : tile.hovered ? "#12B07CFF" : "transparent"
        }
        Rectangle {
            x: -14
            y: 12
            width: 4
            height: parent.height - 24
            radius: 3
            color: AppColors.accent
            visible: tile.selected
        }
    }

    contentItem: Item {
        Surface {
            id: symbolTile
            x: 13
            anchors.verticalCenter: parent.verticalCenter
            width: 34
            height: 34
            radius: 10
            gradientColors: ["#A47BFF", "#7C4DFF"]
            gradientEnd: Qt.point(1, 1)
            shadows: Shadow { color: "#478B5CF6"; y: 3; blur: 8 }
            opacity: tile.highlight
        }
        Icon {
            anchors.centerIn: symbolTile
            name: tile.symbol
            outlined: !tile.selected
            size: tile.symbolSize
            color: Qt.tint(AppColors.textSecondary, Qt.rgba(1, 1, 1, tile.highlight))
        }
        Label {
            id: label
            anchors {
                left: symbolTile.right; leftMargin: 12
                right: badge.left; rightMargin: badge.visible ? 6 : 0
                verticalCenter: parent.verticalCenter
            }
            text: tile.text
            size: 14.5
            leading: 1.15
            font.weight: tile.selected ? 700 : 600
            color: tile.selected ? AppColors.accentStrong : AppColors.textPrimary
            elide: Text.ElideRight
        }
        CountBadge {
            id: badge
            anchors { right: parent.right; rightMargin: 8; verticalCenter: parent.verticalCenter }
            width: visible ? 22 : 0
            height: 22
            color: AppColors.accent
            count: tile.badgeCount
            textSize: count < 100 ? 10.5 : 9
            border.width: 0
        }
    }

    Hint { text: tile.text; shown: label.truncated && (tile.hovered || tile.visualFocus) }
}

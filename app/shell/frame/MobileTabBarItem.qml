import QtQuick
import Tessellane.Components
import Tessellane.Shell

SectionButton {
    id: tab

    property bool outlined: false
    readonly property color color: Qt.tint(AppColors.textSecondary, Qt.alpha(AppColors.accent, highlight))

    pressedOpacity: 0.7
    focusRadius: 12
    Behavior on highlight { NumberAnimation { duration: Motion.calm; easing: Motion.easeOutCubic } }

    contentItem: Item {
        Icon {
            id: symbol
            anchors.horizontalCenter: parent.horizontalCenter
            height: 24
            name: tab.symbol
            outlined: tab.outlined
            size: 20
            color: tab.color
        }
        CountBadge {
            anchors { top: symbol.top; topMargin: -6; right: symbol.right; rightMargin: -10 }
            count: tab.badgeCount
            border.color: ShellColors.tabBar
        }
        FittedLabel {
            id: label
            anchors { top: symbol.bottom; topMargin: 2; horizontalCenter: parent.horizontalCenter }
            room: parent.width - 4
            text: tab.text
            size: 10
            leading: 1.1
            font.weight: tab.selected ? 800 : 600
            color: tab.color
        }
    }

    Hint { text: tab.text; shown: label.truncated && (tab.hovered || tab.visualFocus) }
}

import QtQuick
import Tessellane.Components

// A way to take a work along, or why there is none.
BareButton {
    id: option

    property string detail
    property string obstacle
    readonly property bool isOpen: obstacle === ""
    readonly property color tone: isOpen ? AppColors.accent : AppColors.textSecondary

    signal taken()

    width: parent?.width ?? 0
    focusRadius: 16
    hoverEnabled: true
    Accessible.description: explanation.text
    onClicked: {
        if (isOpen)
            taken()
        else
            Layers.showToast(obstacle)
    }

    contentItem: Surface {
        implicitHeight: Math.max(68, words.height + 28)
        radius: 16
        color: AppColors.panelBackground
        borderWidth: 1
        borderColor: option.isOpen && option.hovered ? AppColors.accent : AppColors.border

        IconBadge {
            id: badge
            x: 14
            anchors.verticalCenter: parent.verticalCenter
            implicitWidth: 40
            implicitHeight: 40
            symbol: option.icon.name
            tone: option.tone
        }
        Column {
            id: words
            anchors { left: badge.right; leftMargin: 12; right: arrow.left; rightMargin: 8 }
            anchors.verticalCenter: parent.verticalCenter
            spacing: 3

            Label {
                width: parent.width
                text: option.text
                size: 15
                font.weight: 700
                color: option.isOpen ? AppColors.textPrimary : AppColors.textSecondary
                wrapMode: Text.Wrap
            }
            Label {
                id: explanation
                width: parent.width
                text: option.obstacle || option.detail
                size: 12.5
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
            }
        }
        Icon {
            id: arrow
            anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter }
            name: option.isOpen ? "chevron_right" : "lock"
            size: 20
            color: option.tone
        }
    }
}

import QtQuick
import Tessellane.Components

// What the reader can do with a topic, and how many have done so. Where there is little room, the number has to do.
Pressable {
    id: button

    property string symbol
    property real count: 0
    property bool isOn: false
    property color tone: AppColors.accent
    readonly property color inkColor: isOn ? tone : AppColors.textPrimary

    focusRadius: 24
    opacity: enabled ? 1 : 0.6
    Accessible.description: count

    contentItem: Surface {
        implicitHeight: 44
        radius: 22
        color: button.isOn ? AppColors.tint(button.tone) : AppColors.cardBackground
        borderWidth: 1
        borderColor: button.isOn || button.hovered ? button.tone : AppColors.border

        Row {
            id: row
            anchors.centerIn: parent
            spacing: 6

            Icon { anchors.verticalCenter: parent.verticalCenter; name: button.symbol; size: 20; color: button.inkColor }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                visible: button.width >= 140
                text: button.text
                font.weight: 600
                color: button.inkColor
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                text: Texts.shortCount(button.count)
                font.weight: 800
                color: button.inkColor
            }
        }
    }

    Hint { text: button.text; shown: button.hovered && button.width < 140 }
}

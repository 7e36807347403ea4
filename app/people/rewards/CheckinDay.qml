import QtQuick
import Tessellane.Components

// A day of the check-in, and what it brings.
Column {
    id: day

    required property int index
    property int reward: 0
    property bool done: false
    property bool current: false

    spacing: 6

    Rectangle {
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(36, day.width - 4)
        height: width
        radius: width / 2
        color: day.done ? AppColors.accent : day.current ? AppColors.accentSoft : AppColors.panelBackground
        border.width: day.current ? 2 : 1
        border.color: day.done || day.current ? AppColors.accent : AppColors.border

        Icon {
            anchors.centerIn: parent
            visible: day.done
            name: "check"
            size: 18
            color: AppColors.textOnAccent
        }
        Label {
            anchors.centerIn: parent
            visible: !day.done
            text: day.index + 1
            size: 13
            font.weight: 700
            color: day.current ? AppColors.accentStrong : AppColors.textSecondary
        }
    }
    Label {
        width: parent.width
        text: "+" + day.reward
        size: 12
        font.weight: 700
        color: day.done || day.current ? AppColors.warning : AppColors.textSecondary
        horizontalAlignment: Text.AlignHCenter
        shrinks: true
    }
}

import QtQuick
import Tessellane.Components

// Shows only one kind of entries, and tells how many there are.
Pressable {
    id: pill

    property string label
    property int count: 0
    property color tone
    property bool selected: false
    readonly property color inkColor: selected ? AppColors.textOnAccent : AppColors.textSecondary

    text: `${label} ${count}`
    focusRadius: 22
    Accessible.role: Accessible.RadioButton
    Accessible.checkable: true
    Accessible.checked: selected

    contentItem: Surface {
        implicitWidth: badge.x + badge.width + 8
        implicitHeight: 34
        radius: 22
        color: pill.selected ? AppColors.accent : AppColors.cardBackground
        borderWidth: pill.selected ? 0 : 1
        borderColor: AppColors.border
        shadows: Shadow { y: 3; blur: 10; color: Qt.alpha(AppColors.accent, pill.selected ? 0.24 : 0) }
        Behavior on color { ColorAnimation { duration: Motion.calm; easing: Motion.easeOut } }

        Rectangle {
            x: 12
            anchors.verticalCenter: parent.verticalCenter
            width: 6
            height: 6
            radius: 3
            color: pill.selected ? pill.inkColor : pill.tone
        }
        SteadyLabel {
            id: name
            x: 24
            anchors.verticalCenter: parent.verticalCenter
            width: steadyWidth
            text: pill.label
            size: 12.5
            font.weight: pill.selected ? 700 : 600
            color: pill.inkColor
        }
        Rectangle {
            id: badge
            x: name.x + name.width + 6
            anchors.verticalCenter: parent.verticalCenter
            width: Math.max(20, number.implicitWidth + 10)
            height: 20
            radius: 10
            color: pill.selected ? Qt.alpha(pill.inkColor, 0.2) : AppColors.panelBackground

            Label {
                id: number
                anchors.centerIn: parent
                text: pill.count
                size: 10.5
                font.weight: 700
                color: pill.inkColor
            }
        }
    }
}

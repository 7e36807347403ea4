import QtQuick
import Tessellane.Components

// A choice with the number of what lies behind it.
Pressable {
    id: tab

    property bool selected: false
    property int count: 0
    readonly property color inkColor: selected ? AppColors.textOnAccent : AppColors.textPrimary

    focusRadius: 18
    Accessible.role: Accessible.PageTab
    Accessible.checkable: true
    Accessible.checked: selected
    Accessible.description: count > 0 ? count : ""

    contentItem: Surface {
        implicitWidth: label.x + label.steadyWidth + (badge.visible ? badge.width + 6 : 0) + 14
        implicitHeight: 36
        radius: 18
        color: tab.selected ? AppColors.accent : AppColors.panelBackground
        Behavior on color { ColorAnimation { duration: Motion.calm } }

        SteadyLabel {
            id: label
            x: 14
            anchors.verticalCenter: parent.verticalCenter
            width: steadyWidth
            text: tab.text
            size: 13
            font.weight: tab.selected ? 700 : 500
            color: tab.inkColor
        }
        Surface {
            id: badge
            anchors { right: parent.right; rightMargin: 12; verticalCenter: parent.verticalCenter }
            visible: tab.count > 0
            width: Math.max(16, number.implicitWidth + 10)
            height: 18
            radius: 9
            color: Qt.alpha(tab.inkColor, 0.16)

            Label {
                id: number
                anchors.centerIn: parent
                text: Texts.shortCount(tab.count)
                size: 10.5
                font.weight: 800
                color: tab.inkColor
            }
        }
    }
}

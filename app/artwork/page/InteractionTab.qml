import QtQuick
import Tessellane.Components

// A choice with the number of what lies behind it.
Pressable {
    id: tab

    property bool selected: false
    property int count: 0

    focusRadius: 18
    Accessible.role: Accessible.PageTab
    Accessible.checkable: true
    Accessible.checked: selected
    Accessible.description: count > 0 ? count : ""

    contentItem: Surface {
        implicitWidth: label.x + label.steadyWidth + (badge.visible ? badge.width + 5 : 0) + 12
        implicitHeight: 36
        radius: 18
        color: tab.selected ? Theme.shade("#493126", "#7D5A48")
                            : Theme.shade(Ground.onPaper ? "#FFFDF8" : "#F7EFE6", "#362C2E")
        borderWidth: Ground.onPaper && !tab.selected ? 1 : 0 // or it could hardly be told from its ground
        borderColor: AppColors.border
        Behavior on color { ColorAnimation { duration: Motion.calm } }

        SteadyLabel {
            id: label
            x: 12
            anchors.verticalCenter: parent.verticalCenter
            width: steadyWidth
            text: tab.text
            size: 13
            font.weight: tab.selected ? 700 : 500
            color: tab.selected ? "white" : Theme.shade("#7D6251", "#D8C3B4")
        }
        Surface {
            id: badge
            anchors { right: parent.right; rightMargin: 10; verticalCenter: parent.verticalCenter }
            visible: tab.count > 0
            width: Math.max(height, number.implicitWidth + 8)
            height: 16
            radius: 8
            color: "#D93636"

            Label {
                id: number
                anchors.centerIn: parent
                text: Texts.shortCount(tab.count)
                size: 10
                font.weight: 800
                color: "white"
            }
        }
    }
}

import QtQuick
import Tessellane.Components
import Tessellane.Editor

// A round colour with its code below.
ColorCell {
    id: cell

    required property string shortUsage
    property real circleSize: 38
    // Whether it is marked, while colours can be marked.
    property bool canBeMarked: false
    property bool isMarked: false

    focusRadius: 10
    Accessible.checkable: true
    Accessible.checked: canBeMarked ? isMarked : isCurrent

    Rectangle {
        anchors.fill: parent
        visible: cell.isTarget
        radius: 8
        color: "transparent"
        border { width: 2; color: AppColors.accent }
    }
    Rectangle {
        id: circle
        anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 5 }
        width: cell.circleSize
        height: width
        radius: width / 2
        color: cell.color
        opacity: cell.canBeMarked && !cell.isMarked ? 0.6 : 1
        border {
            width: cell.isMarked || cell.isCurrent && !cell.canBeMarked ? 2 : 1
            color: border.width > 1 || cell.hovered ? AppColors.accent : AppColors.border
        }

        Loader {
            anchors.centerIn: parent
            active: cell.isMarked && cell.canBeMarked
            sourceComponent: Rectangle {
                width: 22
                height: 22
                radius: 11
                color: AppColors.accent
                border { width: 1; color: AppColors.textOnAccent }

                Icon { anchors.centerIn: parent; name: "check"; size: 16; color: AppColors.textOnAccent }
            }
        }
    }
    Rectangle { // the glow
        anchors { fill: circle; margins: -3 }
        z: -1
        visible: cell.isCurrent && !cell.canBeMarked
        radius: width / 2
        color: cell.color
        opacity: 0.5
    }
    UsageBadge {
        x: Math.min(circle.x + circle.width + 7, parent.width) - width
        text: cell.canBeMarked ? "" : cell.shortUsage
    }
    Label {
        anchors { left: parent.left; right: parent.right; top: circle.bottom; topMargin: 3 }
        text: cell.code
        size: 9
        color: AppColors.textSecondary
        horizontalAlignment: Text.AlignHCenter
        elide: Text.ElideRight
    }
}

import QtQuick
import Tessellane.Components
import Tessellane.Editor

// A round colour with its code below, on the dark strip or sheet.
ColorCell {
    id: cell

    required property string shortUsage
    property real circleSize: 38
    // Whether it is marked, while colours can be marked.
    property bool canBeMarked: false
    property bool isMarked: false
    readonly property bool hasRing: canBeMarked ? isMarked : isCurrent

    scheme: WorkspaceColors
    focusRadius: 10
    Accessible.checkable: true
    Accessible.checked: hasRing

    Rectangle {
        anchors.fill: parent
        visible: cell.isTarget
        radius: 8
        color: "transparent"
        border { width: 2; color: cell.scheme.accent }
    }
    Rectangle { // the glow
        anchors { fill: circle; margins: -3 }
        visible: cell.isCurrent && !cell.canBeMarked
        radius: width / 2
        color: cell.color
        opacity: 0.5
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
            width: cell.hasRing ? 2.5 : 1
            color: cell.hasRing ? "white" : cell.hovered ? "#99FFFFFF" : "#3DFFFFFF"
        }

        Rectangle { // or the ring could not be seen on a white bead
            anchors { fill: parent; margins: 2.5 }
            visible: cell.hasRing
            radius: width / 2
            color: "transparent"
            border { width: 1; color: "#66000000" }
        }
        Loader {
            anchors.centerIn: parent
            active: cell.isMarked && cell.canBeMarked
            sourceComponent: Rectangle {
                width: 22
                height: 22
                radius: 11
                color: cell.scheme.accent
                border { width: 1.5; color: "white" }

                Icon { anchors.centerIn: parent; name: "check"; size: 16; color: cell.scheme.textOnAccent }
            }
        }
    }
    UsageBadge {
        x: Math.min(circle.x + circle.width + 7, parent.width) - width
        text: cell.canBeMarked ? "" : cell.shortUsage
    }
    Label {
        anchors { left: parent.left; right: parent.right; top: circle.bottom; topMargin: 3 }
        text: cell.code
        size: 9
        color: cell.scheme.textSecondary
        horizontalAlignment: Text.AlignHCenter
        elide: Text.ElideRight
    }
}

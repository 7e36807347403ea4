import QtQuick
import Tessellane.Components

// A count in a pill, or nothing for 0.
Rectangle {
    property int count: 0
    property alias textSize: label.size

    implicitWidth: Math.max(implicitHeight, label.implicitWidth + 6)
    implicitHeight: 15
    radius: 20
    color: "#C8421E"
    border { width: 1.2; color: AppColors.cardBackground }
    visible: count > 0

    Label {
        id: label
        anchors.centerIn: parent
        text: parent.count < 100 ? parent.count : "99+"
        size: 9
        font.weight: 800
        color: Ink.on(parent.color)
    }
}

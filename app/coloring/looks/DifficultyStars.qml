import QtQuick
import Tessellane.Coloring
import Tessellane.Components

// How difficult a work is, as stars.
Rectangle {
    id: badge

    property int level: 0

    implicitWidth: stars.width + 10
    implicitHeight: 18
    radius: 8
    color: Qt.alpha(ColoringLooks.difficultyColor(level), 0.9)
    visible: level > 0

    Row {
        id: stars
        anchors.centerIn: parent
        spacing: 1

        Repeater {
            model: Math.max(0, Math.min(badge.level, 5))

            Icon { name: "star"; size: 11; color: "white"; opacity: 0.9 }
        }
    }
}

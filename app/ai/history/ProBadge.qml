import QtQuick
import Tessellane.Components

// Marks what the better model draws.
Surface {
    implicitWidth: label.implicitWidth + 10
    implicitHeight: 16
    radius: 8
    gradientColors: ["#7A47F1", "#B4540A"]
    gradientEnd: Qt.point(1, 0)

    Label {
        id: label
        anchors.centerIn: parent
        text: "PRO"
        size: 10
        font.weight: 800
        color: "white"
    }
}

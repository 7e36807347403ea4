import QtQuick
import Tessellane.Components

// Stands on the corner of a picture that the better model draws.
Surface {
    width: label.implicitWidth + 10
    height: 16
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

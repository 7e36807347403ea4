import QtQuick
import Tessellane.Components

// On the sample of a colour whose beads are placed.
Rectangle {
    implicitWidth: 16
    implicitHeight: 16
    radius: 8
    color: "#16A34A"
    border { width: 1; color: "white" }

    Icon { anchors.centerIn: parent; name: "check"; size: 11; color: "white" }
}

import QtQuick
import Tessellane.Components

// Tells that the gallery is being searched.
Surface {
    readonly property color gold: "#F6C85F"

    width: 68
    height: 68
    radius: 34
    color: "#19132B"
    borderWidth: 2
    borderColor: gold
    shadows: Shadow { color: Qt.alpha(gold, 0.35); blur: 18 }

    ProgressRing { anchors.centerIn: parent; size: 30; color: gold }
}

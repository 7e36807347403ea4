import QtQuick
import Tessellane.Components

// Lies over a picture while another one is on its way.
Rectangle {
    property bool shown: false

    anchors.fill: parent
    color: "#99000000"
    opacity: shown ? 1 : 0
    visible: opacity > 0
    Behavior on opacity { NumberAnimation { duration: Motion.quick } }

    ProgressRing {
        anchors.centerIn: parent
        size: 26
        color: "white"
    }
}

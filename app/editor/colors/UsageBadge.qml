import QtQuick
import Tessellane.Components

// In how many cells a colour lies.
Rectangle {
    property alias text: label.text

    visible: text !== ""
    width: label.width + 6
    height: 11
    radius: 4
    color: "#B8000000"
    border { width: 1; color: "#40FFFFFF" }

    Label {
        id: label
        anchors.centerIn: parent
        size: 8
        font.weight: 700
        color: "white"
    }
}

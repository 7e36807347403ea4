import QtQuick
import Tessellane.Components

// The ground of whatever floats over the canvas, which gets no presses through it.
Card {
    id: card

    default property alias content: body.data

    radius: 14

    MouseArea {
        anchors.fill: parent
        acceptedButtons: Qt.AllButtons
        hoverEnabled: true
        onWheel: wheel => wheel.accepted = true
    }
    Item { id: body; anchors.fill: parent }
}

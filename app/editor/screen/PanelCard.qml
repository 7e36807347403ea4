import QtQuick
import Tessellane.Components

// The ground of whatever floats over the canvas, which gets no presses through it.
Surface {
    id: card

    default property alias content: body.data

    radius: 14
    color: Theme.surface
    borderWidth: 1
    borderColor: Qt.alpha(Theme.outline, 0.25)
    shadows: Shadow { color: "#1F000000"; y: 4; blur: 10 }

    MouseArea {
        anchors.fill: parent
        acceptedButtons: Qt.AllButtons
        hoverEnabled: true
        onWheel: wheel => wheel.accepted = true
    }
    Item { id: body; anchors.fill: parent }
}

import QtQuick
import Tessellane.Components

// A command in the options of a tool.
IconButton {
    id: button

    implicitWidth: 32
    implicitHeight: 32
    iconSize: 18
    focusPolicy: Qt.TabFocus // after a click, the keys go on with what is on the canvas
    containmentMask: null // the neighbours stand too close for a larger one

    contentItem: Item {
        Icon {
            anchors.centerIn: parent
            name: button.icon.name
            size: button.iconSize
            color: Qt.alpha(button.color, button.enabled ? 1 : 0.35)
        }
    }
}

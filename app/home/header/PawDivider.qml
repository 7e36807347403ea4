import QtQuick
import Tessellane.Components

// A line that a bead paw breaks, between two groups of entries.
Item {
    implicitHeight: 34

    component Half: Divider {
        anchors.verticalCenter: parent.verticalCenter
        width: parent.width / 2 - 24
    }
    Half { x: 8 }
    RotatedDecoration {
        anchors.centerIn: parent
        sticker: "bead_paw"
        size: 18
    }
    Half { x: parent.width / 2 + 16 }
}

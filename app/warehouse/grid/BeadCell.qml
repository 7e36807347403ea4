import QtQuick
import Tessellane.Components
import Tessellane.Warehouse

// A bead in a BeadGrid.
BareButton {
    id: cell

    // A BeadItem.
    required property var bead
    property bool marksOwned: false

    text: bead.code
    focusRadius: 15
    Accessible.description: Texts.translate("beadViewerStockCount", {count: bead.quantity})

    contentItem: BeadFace {
        bead: cell.bead
        marksOwned: cell.marksOwned
        scale: feedback.pressed ? 0.94 : 1

        Behavior on scale { NumberAnimation { duration: Motion.quick; easing: Motion.easeOutCubic } }
    }
    PressFeedback { id: feedback }
}

import QtQuick
import Tessellane.Components
import Tessellane.Warehouse

// The bead stock over the present page, to come back from.
Page {
    InventoryPage {
        anchors.fill: parent
        focus: true
    }
}

import QtQuick
import Tessellane.Components
import Tessellane.Warehouse

// The bead stock over the present page, to come back from.
Page {
    title: Texts.translate("beadInventoryTitle")
    subtitle: Texts.translate("beadWarehouseSubtitle")

    InventoryPage {
        anchors.fill: parent
        focus: true
        embedded: true
    }
}

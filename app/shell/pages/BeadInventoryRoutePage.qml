import QtQuick
import Tessellane.Components
import Tessellane.Shell
import Tessellane.Warehouse

RoutePage {
    title: Texts.translate("beadInventoryTitle")
    view: InventoryPage { focus: true }
}

import QtQuick
import Tessellane.Shell
import Tessellane.Warehouse

RoutePage {
    view: InventoryPage { focus: true }
}

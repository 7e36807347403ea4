import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Warehouse

// What can be done with the stock, the search, and the figures.
ColumnLayout {
    id: head

    required property BeadInventory inventory
    required property bool isWide

    signal stockWanted(isStockIn: bool)

    function startSearch() { field.forceActiveFocus() }

    spacing: 12

    GridLayout {
        Layout.topMargin: 15
        columns: head.isWide ? 3 : 2
        columnSpacing: 12
        rowSpacing: 12

        StockCard {
            Layout.fillWidth: true
            Layout.fillHeight: true
            Layout.preferredWidth: 100
            icon.name: "add"
            text: Texts.translate("beadStockRefillIn")
            description: Texts.translate("beadStockRefillInDesc")
            isMain: true
            onClicked: head.stockWanted(true)
        }
        StockCard {
            Layout.fillWidth: true
            Layout.fillHeight: true
            Layout.preferredWidth: 100
            icon.name: "remove"
            text: Texts.translate("beadStockManualOut")
            description: Texts.translate("beadStockManualOutDesc")
            onClicked: head.stockWanted(false)
        }
        StockCard {
            readonly property var restock: head.inventory.restock

            Layout.fillWidth: true
            Layout.fillHeight: true
            Layout.preferredWidth: head.isWide ? 100 : 212
            Layout.columnSpan: head.isWide ? 1 : 2
            icon.name: "shopping_basket"
            text: Texts.translate("restockTitle")
            description: restock.colors > 0
                ? Texts.translate("restockSummaryPacks", {colors: restock.colors, packs: restock.packs,
                                                          beads: restock.beads})
                : Texts.translate("restockEmptyTitle")
            count: restock.colors
            onClicked: Layers.open("Tessellane.Warehouse/RestockSheet")
        }
    }
    GridLayout {
        columns: head.isWide ? 2 : 1
        columnSpacing: 12
        rowSpacing: 12

        RowLayout {
            Layout.preferredWidth: 400
            spacing: 8

            SearchInputField {
                id: field
                Layout.fillWidth: true
                placeholderText: Texts.translate("beadSearchHint")
                onTextChanged: head.inventory.search = text
            }
            ChoiceChip {
                Layout.maximumWidth: 170
                text: Texts.translate(head.inventory.brandTextKey)
                symbol: "palette"
                icon.name: "expand_more"
                Accessible.description: Texts.translate("beadPickSystem")
                onClicked: head.inventory.chooseBrand()
            }
        }
        RowLayout {
            Layout.preferredWidth: 400
            spacing: 8

            StockFigure {
                Layout.fillWidth: true
                Layout.preferredWidth: 100
                label: Texts.translate("beadStatColors")
                value: head.inventory.ownedCount
                enabled: false
            }
            StockFigure {
                Layout.fillWidth: true
                Layout.preferredWidth: 100
                label: Texts.translate("beadStatRestock")
                value: head.inventory.restockCount
                unit: "beadUnitColor"
                symbol: "tune"
                onClicked: Layers.open("Tessellane.Warehouse/RestockThresholdDialog",
                                       {threshold: head.inventory.restockThreshold},
                                       beads => { if (beads !== undefined) head.inventory.restockThreshold = beads })
            }
            StockFigure {
                Layout.fillWidth: true
                Layout.preferredWidth: 100
                label: Texts.translate("beadInvConsumed")
                value: head.inventory.consumed
                unit: "beadUnitPiece"
                symbol: "chevron_right"
                onClicked: Router.pushView("Tessellane.Warehouse/StockLedgerPage")
            }
        }
    }
}

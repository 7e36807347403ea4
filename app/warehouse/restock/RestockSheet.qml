import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Warehouse

// The shopping list: which packs of beads the user wants to buy.
BottomSheet {
    id: sheet

    readonly property bool isEmpty: shopping.colors === 0

    function edit(line: var) {
        const {code, packs, packSize} = line.item
        Layers.open("Tessellane.Warehouse/RestockPackDialog", {code, packs, packSize},
                    answer => { if (answer) shopping.changePacks(line.id, answer.packs, answer.packSize) })
    }

    symbol: "shopping_basket"
    title: Texts.translate("restockTitle")
    subtitle: isEmpty ? "" : Texts.translate("restockSummaryPacks", {
        colors: shopping.colors, packs: shopping.packs, beads: shopping.beads
    })
    hasCloseButton: true
    maximumShare: 0.78
    onClosed: if (answer === "bookIn") shopping.bookIn() // its page would lie below the sheet

    ShoppingList { id: shopping }

    header: Flow {
        Layout.fillWidth: true
        visible: !sheet.isEmpty
        spacing: 8

        OutlinedButton {
            icon.name: "content_copy"
            text: Texts.translate("restockCopyAction")
            onClicked: shopping.copy()
        }
        OutlinedButton {
            icon.name: "delete_sweep"
            text: Texts.translate("restockClearAction")
            onClicked: Layers.confirm({
                title: Texts.translate("restockClearAction"),
                message: Texts.translate("restockClearConfirm"),
                confirmLabel: Texts.translate("restockClearAction"),
                destructive: true
            }, () => shopping.clear())
        }
    }
    list: PagedListView {
        anchors.fill: parent
        focus: true
        margin: 20
        topPadding: 0
        list: shopping.lines

        delegate: RestockLineRow {
            onStepped: packs => shopping.addPacks(modelData.id, packs)
            onEdited: sheet.edit(modelData)
            onRemoved: shopping.remove(modelData.id)
        }
        emptyView: EmptyStateView {
            icon: "shopping_basket"
            title: Texts.translate("restockEmptyTitle")
            subtitle: Texts.translate("restockEmptyHint")
        }
    }
    footer: FilledButton {
        Layout.fillWidth: true
        Layout.topMargin: 12
        implicitHeight: 48
        visible: !sheet.isEmpty
        icon.name: "inventory_2"
        text: Texts.translate("restockStockInAction")
        textWeight: 700
        onClicked: sheet.closeWith("bookIn")
    }
}

import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Warehouse

// Every change of the stock, and what they come to.
Page {
    title: Texts.translate("beadStockLedgerTitle")
    head: [
        RowLayout {
            width: parent.width
            spacing: 8

            LedgerSum {
                symbol: "trending_down"
                label: Texts.translate("beadStockLedgerSummaryOut")
                value: ledger.consumed
                tone: AppColors.warning
            }
            LedgerSum {
                symbol: "trending_up"
                label: Texts.translate("beadStockLedgerSummaryIn")
                value: ledger.restocked
            }
            LedgerSum {
                symbol: "receipt_long"
                label: Texts.translate("beadStockLedgerSummaryCount")
                value: ledger.entryCount
                unit: "beadStockLedgerUnitCount"
                tone: AppColors.textSecondary
            }
        },
        PageTabs {
            id: tabs
            width: parent.width
            labels: [Texts.translate("beadStockLedgerByColor"), Texts.translate("beadStockLedgerAll")]
        }
    ]

    LedgerLists { id: ledger }

    Component {
        id: nothingYet
        EmptyStateView {
            icon: tabs.current === 0 ? "receipt_long" : "history"
            title: Texts.translate("beadStockLedgerEmpty")
        }
    }
    Loader {
        anchors.fill: parent
        focus: true
        sourceComponent: tabs.current === 0 ? colors : entries

        Component {
            id: colors
            ListPane {
                gap: 0
                list: ledger.colors
                delegate: ColorMovementRow { showsBrand: ledger.hasManyBrands }
                emptyView: nothingYet
            }
        }
        Component {
            id: entries
            ListPane {
                gap: 0
                list: ledger.entries
                delegate: LedgerRow { showsCode: true; showsBrand: ledger.hasManyBrands }
                emptyView: nothingYet
            }
        }
    }
}

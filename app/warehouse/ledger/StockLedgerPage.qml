import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Warehouse

// Every change of the stock, and what they come to.
Page {
    id: page

    readonly property real margin: Metrics.width >= 720 ? 24 : 16

    title: Texts.translate("beadStockLedgerTitle")

    LedgerLists { id: ledger }

    Component {
        id: nothingYet
        EmptyStateView {
            icon: tabs.current === 0 ? "receipt_long" : "history"
            title: Texts.translate("beadStockLedgerEmpty")
        }
    }
    ColumnLayout {
        anchors { top: parent.top; bottom: parent.bottom; horizontalCenter: parent.horizontalCenter }
        width: Math.min(parent.width, 860)
        spacing: 12

        RowLayout {
            Layout.fillHeight: false
            Layout.leftMargin: page.margin
            Layout.rightMargin: page.margin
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
        }
        PageTabs {
            id: tabs
            Layout.leftMargin: page.margin
            Layout.rightMargin: page.margin
            labels: [Texts.translate("beadStockLedgerByColor"), Texts.translate("beadStockLedgerAll")]
        }
        Loader {
            Layout.fillWidth: true
            Layout.fillHeight: true
            focus: true
            sourceComponent: tabs.current === 0 ? colors : entries

            Component {
                id: colors
                PagedListView {
                    focus: true
                    margin: page.margin
                    topPadding: 0
                    bottomPadding: 28
                    list: ledger.colors
                    delegate: ColorMovementRow { showsBrand: ledger.hasManyBrands }
                    emptyView: nothingYet
                }
            }
            Component {
                id: entries
                PagedListView {
                    focus: true
                    margin: page.margin
                    topPadding: 0
                    bottomPadding: 28
                    list: ledger.entries
                    delegate: LedgerRow { showsCode: true; showsBrand: ledger.hasManyBrands }
                    emptyView: nothingYet
                }
            }
        }
    }
}

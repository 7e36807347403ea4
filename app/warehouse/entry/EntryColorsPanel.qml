import QtQuick
import Tessellane.Components
import Tessellane.Warehouse

// The beads of the active brand, to book those of one colour at once.
ScrollingColumn {
    id: panel

    required property StockEntry entry

    spacing: 8
    bottomPadding: 24

    EntryColors {
        id: colors
        onlyOwned: owned.selected || !panel.entry.isStockIn
    }

    Flow {
        width: parent.width
        topPadding: 8
        spacing: 8

        NoteChip { entry: panel.entry }
        ChoiceChip {
            id: owned
            visible: panel.entry.isStockIn // no others can go out
            text: Texts.translate("beadInvOnlyOwned")
            onClicked: selected = !selected
        }
        StockStatsLine {
            colors: colors.colorCount
            beads: colors.beadCount
        }
    }
    Label {
        width: parent.width
        visible: colors.allSeries.length > 0
        text: Texts.translate(panel.entry.isStockIn ? "beadStockBatchInHint" : "beadStockBatchOutHint")
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    SeriesChipRow {
        width: parent.width
        height: 50
        visible: colors.allSeries.length > 1
        isRound: true
        allSeries: colors.allSeries
        finishes: colors.finishes
        current: colors.series
        onChosen: series => colors.series = series

        SeriesFilterChip {
            text: Texts.translate("communityTabAll")
            isRound: true
            selected: colors.series === ""
            Accessible.checkable: true
            Accessible.checked: selected
            onClicked: colors.series = ""
        }
    }
    FinishLegend {
        width: parent.width
        finishes: colors.finishes
    }
    BeadGrid {
        width: parent.width
        cells: colors.cells
        marksOwned: true
        visibleTop: panel.contentY - y
        visibleHeight: panel.height
        onChosen: bead => Layers.open("Tessellane.Warehouse/BeadStockSheet",
                                      {bead, mode: panel.entry.isStockIn ? "in" : "out", note: panel.entry.note})
    }
    Label {
        width: parent.width
        topPadding: 48
        visible: colors.allSeries.length === 0
        text: Texts.translate("beadStockNoColors")
        color: AppColors.textSecondary
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }
}

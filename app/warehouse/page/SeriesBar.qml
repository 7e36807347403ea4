import QtQuick
import Tessellane.Components
import Tessellane.Warehouse

// Lets the user look at one series, or only at the colours that he has.
Rectangle {
    id: bar

    required property BeadInventory inventory

    height: 54
    color: AppColors.noteBackground

    SeriesChipRow {
        anchors.fill: parent
        allSeries: bar.inventory.allSeries
        finishes: bar.inventory.finishes
        current: bar.inventory.series
        onChosen: series => bar.inventory.series = series

        SeriesFilterChip {
            text: bar.inventory.onlyOwned ? Texts.translate("beadInvOnlyOwned")
                : `${Texts.translate("communityTabAll")} (${bar.inventory.allSeries.length})`
            icon.name: "expand_more"
            selected: bar.inventory.series === ""
            Accessible.role: Accessible.ButtonMenu
            onClicked: Layers.open("Tessellane.Warehouse/OwnedFilterSheet",
                                   {parent: this, onlyOwned: bar.inventory.onlyOwned},
                                   choice => { if (choice !== undefined) bar.inventory.showOnlyOwned(choice) })
        }
    }
}

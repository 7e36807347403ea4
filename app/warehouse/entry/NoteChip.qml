import Tessellane.Components
import Tessellane.Warehouse

// Shows the note that the ledger will keep, and lets the user write it.
ChoiceChip {
    id: chip

    required property StockEntry entry
    readonly property string note: entry.note.trim()

    width: Math.min(implicitWidth, 240)
    icon.name: "edit_note"
    text: note || Texts.translate("beadStockAddNote")
    selected: note !== ""
    onClicked: Layers.open("Tessellane.Warehouse/StockNoteSheet", {isStockIn: entry.isStockIn, note: entry.note},
                           note => { if (note !== undefined) chip.entry.note = note })
}

import QtQuick
import Tessellane.Components
import Tessellane.Warehouse

// Lets the user write how many packs he wants to buy, and how many beads a pack has. Answers with {packs, packSize}.
InputDialog {
    id: dialog

    property string code
    property int packs: 1
    property int packSize: 1000

    // An empty field leaves the number as it was.
    function numberIn(field: Item, before: int): int { return field.text === "" ? before : Number(field.text) }

    title: Texts.translate("restockEditPackTitle")
    contentSpacing: 16
    onOpened: packsField.forceActiveFocus(Qt.TabFocusReason)
    onConfirmed: closeWith({packs: numberIn(packsField, packs), packSize: numberIn(sizeField, packSize)})

    CountField {
        id: packsField
        width: parent.width
        label: Texts.translate("restockPacksLabel") + " · " + dialog.code
        text: dialog.packs
    }
    CountField {
        id: sizeField
        width: parent.width
        label: Texts.translate("restockPackSizeLabel")
        text: dialog.packSize
        trailing: UnitLabel { text: Texts.translate("beadQuantityUnit") }
    }
}

import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Warehouse

// Lets the user choose how many packs of missing beads to put on the shopping list. Answers with a RestockItem for each
// colour that he wants packs of.
BottomSheet {
    id: sheet

    // Each a RestockCandidate.
    required property var candidates
    // How many packs are wanted of each.
    property var packs: candidates.map(candidate => candidate.item.packs)
    readonly property int total: packs.reduce((sum, count) => sum + count, 0)

    function setPacks(index: int, count: int) { packs = packs.map((old, place) => place === index ? count : old) }
    function edit(index: int) {
        Layers.open("Tessellane.Warehouse/RestockPacksDialog",
                    {code: candidates[index].item.code, packs: packs[index]},
                    count => { if (count !== undefined) sheet?.setPacks(index, count) })
    }

    symbol: "shopping_basket"
    title: Texts.translate("restockAddAction")
    subtitle: Texts.translate("restockAddSheetHint")
    hasCloseButton: true

    Repeater {
        model: sheet.candidates

        RestockCandidateRow {
            required property int index

            width: parent?.width ?? 0
            packs: sheet.packs[index]
            onStepped: step => sheet.setPacks(index, packs + step)
            onEdited: sheet.edit(index)
        }
    }
    footer: FilledButton {
        Layout.fillWidth: true
        implicitHeight: 48
        text: sheet.total > 0 ? Texts.translate("restockAddWithCount", {count: sheet.total})
                              : Texts.translate("restockAddNothing")
        textWeight: 700
        enabled: sheet.total > 0
        onClicked: sheet.closeWith(sheet.candidates.map((candidate, index) => candidate.item.withPacks(sheet.packs[index]))
                                       .filter(item => item.packs > 0))
    }
}

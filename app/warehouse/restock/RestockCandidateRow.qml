import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Warehouse

// Missing beads of a colour, and how many packs of them the user wants.
RowLayout {
    id: row

    // A RestockCandidate.
    required property var modelData
    property int packs: 0
    readonly property var item: modelData.item

    signal stepped(step: int)
    signal edited()

    height: Math.max(56, implicitHeight)
    spacing: 12

    Swatch { size: 28; color: row.item.hex || AppColors.panelBackground }
    ColumnLayout {
        spacing: 0

        Label {
            Layout.fillWidth: true
            text: row.item.code
            font.weight: 700
            wrapMode: Text.Wrap
        }
        Label {
            Layout.fillWidth: true
            text: Texts.translate("restockMissing", {count: row.modelData.missingBeads})
                  + (row.modelData.listedPacks > 0
                     ? " · " + Texts.translate("restockListed", {count: row.modelData.listedPacks}) : "")
            size: 12
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
    PackStepper {
        code: row.item.code
        packs: row.packs
        fewest: 0
        onStepped: step => row.stepped(step)
        onEdited: row.edited()
    }
}

import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Warehouse

// A line of the shopping list, below the name of its brand if it is the first of that.
ColumnLayout {
    id: row

    // A ShoppingLine.
    required property var modelData
    readonly property var item: modelData.item

    signal stepped(packs: int)
    signal edited()
    signal removed()

    spacing: 0

    RowLayout {
        Layout.topMargin: 12
        Layout.bottomMargin: 4
        visible: row.modelData.linesOfBrand > 0
        spacing: 8

        SettingTitle { text: row.modelData.brand }
        Label {
            Layout.fillWidth: true
            text: row.modelData.linesOfBrand
            size: 12
            color: AppColors.textSecondary
        }
        Label {
            text: Texts.translate("restockPackSize", {count: row.item.packSize})
            size: 12
            color: AppColors.textSecondary
        }
    }
    GridLayout {
        // The number of packs then stands below, or long codes would be cut.
        readonly property bool isNarrow: row.width < swatch.width + stepper.implicitWidth + remove.implicitWidth + 20
                                                     + Math.max(code.implicitWidth, 0.85 * beads.implicitWidth)

        columnSpacing: 4
        rowSpacing: 0

        Swatch { id: swatch; size: 28; color: row.item.hex || AppColors.panelBackground }
        ColumnLayout {
            Layout.column: 1
            Layout.columnSpan: parent.isNarrow ? 2 : 1
            Layout.leftMargin: 8
            spacing: 0

            Label {
                id: code
                Layout.fillWidth: true
                text: row.item.code
                font.weight: 700
                elide: Text.ElideRight
            }
            Label {
                id: beads
                Layout.fillWidth: true
                text: Texts.formatThousands(row.item.packs * row.item.packSize) + " "
                      + Texts.translate("beadQuantityUnit")
                size: 12
                color: AppColors.textSecondary
                shrinks: true
            }
        }
        PackStepper {
            id: stepper
            Layout.row: parent.isNarrow ? 1 : 0
            Layout.column: parent.isNarrow ? 1 : 2
            Layout.columnSpan: parent.isNarrow ? 3 : 1
            Layout.alignment: Qt.AlignRight
            code: row.item.code
            packs: row.item.packs
            onStepped: packs => row.stepped(packs)
            onEdited: row.edited()
        }
        IconButton {
            id: remove
            Layout.row: 0
            Layout.column: 3
            icon.name: "close"
            iconSize: 20
            text: Texts.translate("commonDelete")
            Accessible.description: row.item.code
            onClicked: row.removed()
        }
    }
}

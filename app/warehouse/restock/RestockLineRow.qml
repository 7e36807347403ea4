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
    RowLayout {
        spacing: 4

        Swatch { size: 28; color: row.item.hex || AppColors.panelBackground }
        ColumnLayout {
            Layout.leftMargin: 8
            spacing: 0

            Label {
                Layout.fillWidth: true
                text: row.item.code
                font.weight: 700
                elide: Text.ElideRight
            }
            Label {
                Layout.fillWidth: true
                text: Texts.formatThousands(row.item.packs * row.item.packSize) + " "
                      + Texts.translate("beadQuantityUnit")
                size: 12
                color: AppColors.textSecondary
                wrapMode: Text.WordWrap // never within the number
            }
        }
        PackStepper {
            code: row.item.code
            packs: row.item.packs
            onStepped: packs => row.stepped(packs)
            onEdited: row.edited()
        }
        IconButton {
            icon.name: "close"
            iconSize: 20
            text: Texts.translate("commonDelete")
            Accessible.description: row.item.code
            onClicked: row.removed()
        }
    }
}

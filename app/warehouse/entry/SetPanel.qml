import QtQuick
import QtQuick.Layouts
import Tessellane.Beads
import Tessellane.Components
import Tessellane.Warehouse

// Gives all colours of a set the same number of beads.
ScrollingColumn {
    id: panel

    required property StockEntry entry
    readonly property var sets: ColorSystems.official.find(system => system.id === entry.brandOfSets)?.sets ?? []

    spacing: 16

    Column {
        width: parent.width
        topPadding: 8
        spacing: 8

        SettingTitle {
            width: parent.width
            text: Texts.translate("beadStockPickSet")
        }
        ChoiceChips {
            width: parent.width
            spacing: 8
            options: panel.sets.map(size => ({value: size, label: Texts.translate("collectionColorCount", {count: size})}))
            current: panel.entry.setSize
            onChosen: size => panel.entry.setSize = size === current ? 0 : size
        }
    }
    RowLayout {
        width: parent.width
        spacing: 12

        SettingTitle {
            Layout.fillWidth: true
            text: Texts.translate("beadStockPerColorQty")
        }
        CountField {
            Layout.preferredWidth: 150
            size: 18
            horizontalAlignment: TextInput.AlignRight
            text: panel.entry.beadsPerColor
            onTextChanged: panel.entry.beadsPerColor = text
            Accessible.name: Texts.translate("beadStockPerColorQty")
        }
    }
    Divider { width: parent.width }
    Column {
        width: parent.width

        OptionRow {
            icon.name: "layers_clear"
            text: Texts.translate("beadStockClearOthers")
            isSwitch: true
            isOn: panel.entry.clearsOthers
            onClicked: panel.entry.clearsOthers = !isOn
        }
        Label {
            width: parent.width
            leftPadding: 39
            text: Texts.translate("beadStockReAddLater")
            size: 13
            color: AppColors.textSecondary
            wrapMode: Text.Wrap
        }
    }
}

import QtQuick
import Tessellane.Components
import Tessellane.Exports

ExportOptionsDialog {
    id: dialog

    title: Texts.translate("blueprintLegendSettings")
    contentSpacing: 12

    TextInputField {
        width: parent.width
        padding: 10
        size: 14
        label: Texts.translate("blueprintPaletteName")
        placeholderText: Texts.translate("blueprintPaletteNameHint")
        text: dialog.work.sheet.paletteTitle
        onTextEdited: dialog.work.changeSheet({paletteTitle: text})
    }
    SettingSlider {
        width: parent.width
        title: Texts.translate("blueprintLegendColumns")
        from: 6
        to: 40
        stepSize: 1
        value: dialog.work.sheet.legendColumns
        onMoved: legendColumns => dialog.work.changeSheet({legendColumns})
    }
}

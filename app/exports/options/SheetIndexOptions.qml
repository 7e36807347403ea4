import QtQuick
import Tessellane.Components
import Tessellane.Exports

ExportOptionsDialog {
    id: dialog

    title: Texts.translate("blueprintIndexSettings")
    contentSpacing: 8

    SheetColor { work: dialog.work; setting: "indexTextColor"; text: Texts.translate("blueprintIndexColor") }
    SheetColor { work: dialog.work; setting: "indexBackgroundColor"; text: Texts.translate("blueprintIndexBackground") }
    SettingTitle { topPadding: 8; text: Texts.translate("blueprintIndexStaggerMode") }
    ChoiceChips {
        width: parent.width
        options: SheetStaggers.all.map(({value, label}) => ({value, label: Texts.translate(label)}))
        current: dialog.work.sheet.indexStagger
        onChosen: indexStagger => dialog.work.changeSheet({indexStagger})
    }
    SheetColor {
        visible: dialog.work.sheet.indexStagger !== "none"
        work: dialog.work
        setting: "indexStaggeredColor"
        text: Texts.translate("blueprintIndexStaggerColor")
    }
}

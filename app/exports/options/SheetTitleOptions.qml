import QtQuick
import Tessellane.Components
import Tessellane.Exports

ExportOptionsDialog {
    id: dialog

    readonly property var sheet: work.sheet

    title: Texts.translate("blueprintTitleSettings")
    contentSpacing: 8

    OptionRow {
        isSwitch: true
        isOn: dialog.sheet.showTitle
        icon.name: "title"
        text: Texts.translate("blueprintShowTitle")
        onClicked: dialog.work.changeSheet({showTitle: !isOn})
    }
    TextInputField {
        width: parent.width
        visible: dialog.sheet.showTitle
        padding: 10
        size: 14
        label: Texts.translate("blueprintTitleText")
        placeholderText: Texts.translate("blueprintTitleTextHint")
        text: dialog.sheet.titleText
        onTextEdited: dialog.work.changeSheet({titleText: text})
    }
    SheetColor {
        visible: dialog.sheet.showTitle
        work: dialog.work
        setting: "titleBackgroundColor"
        text: Texts.translate("blueprintTitleBgColor")
    }
    SheetColor {
        visible: dialog.sheet.showTitle
        work: dialog.work
        setting: "titleTextColor"
        text: Texts.translate("blueprintTitleTextColor")
    }
    SettingTitle {
        visible: dialog.sheet.showTitle
        topPadding: 8
        text: Texts.translate("blueprintTitleAlign")
    }
    ChoiceChips {
        width: parent.width
        visible: dialog.sheet.showTitle
        options: [{value: "left", label: Texts.translate("blueprintTitleAlignLeft")},
                  {value: "center", label: Texts.translate("blueprintTitleAlignCenter")}]
        current: dialog.sheet.titleAlign
        onChosen: titleAlign => dialog.work.changeSheet({titleAlign})
    }
}

import QtQuick
import Tessellane.Components
import Tessellane.Exports

ExportOptionsDialog {
    id: dialog

    readonly property var sheet: work.sheet

    title: Texts.translate("blueprintGridSettings")
    contentSpacing: 8

    component Heading: SettingTitle { topPadding: 8 }
    component Interval: SettingSlider {
        width: parent.width
        from: 1
        stepSize: 1
        valueText: value > 1 ? value : Texts.translate("editorSectionGridOff")
    }

    SettingSlider {
        width: parent.width
        title: Texts.translate("blueprintCellSize")
        from: 8
        to: 48
        stepSize: 1
        value: dialog.sheet.cellSize
        onMoved: cellSize => dialog.work.changeSheet({cellSize})
    }
    SheetLineWidth { work: dialog.work; setting: "lineScale"; title: Texts.translate("blueprintLineWeight") }
    SheetColor { work: dialog.work; setting: "gridColor"; text: Texts.translate("blueprintLineColor") }

    Heading { text: Texts.translate("editorSectionGridMinor") }
    Interval {
        title: Texts.translate("blueprintMinorInterval")
        to: 20
        value: dialog.sheet.minorInterval
        onMoved: minorInterval => dialog.work.changeSheet({minorInterval})
    }
    SheetColor { work: dialog.work; setting: "minorGridColor"; text: Texts.translate("editorSectionGridColor") }
    SheetLineWidth { work: dialog.work; setting: "minorLineScale"; title: Texts.translate("editorSectionGridWidth") }

    Heading { text: Texts.translate("editorSectionGridMajor") }
    Interval {
        title: Texts.translate("blueprintMajorInterval")
        to: 50
        value: dialog.sheet.majorInterval
        onMoved: majorInterval => dialog.work.changeSheet({majorInterval})
    }
    SheetColor { work: dialog.work; setting: "majorGridColor"; text: Texts.translate("editorSectionGridColor") }
    SheetLineWidth { work: dialog.work; setting: "majorLineScale"; title: Texts.translate("editorSectionGridWidth") }

    Heading { text: Texts.translate("blueprintBorderSection") }
    SheetColor { work: dialog.work; setting: "tableBorderColor"; text: Texts.translate("blueprintBorderColor") }
    OptionRow {
        isSwitch: true
        isOn: dialog.sheet.showTableBorder
        icon.name: "crop_square"
        text: Texts.translate("blueprintShowBorder")
        onClicked: dialog.work.changeSheet({showTableBorder: !isOn})
    }
}

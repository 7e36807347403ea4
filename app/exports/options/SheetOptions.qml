import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Exports

// What one can choose for a pattern sheet: the most used itself, the rest behind a row for each part of the sheet.
Column {
    id: panel

    required property PatternExport work
    // The dialogs that open from here cover this one.
    required property real dialogHeight
    readonly property var sheet: work.sheet

    function interval(cells: int): string {
        return cells > 1 ? cells : Texts.translate("editorSectionGridOff")
    }

    component Heading: SettingTitle { topPadding: 12; bottomPadding: 2; leftPadding: 8 }
    component Section: ChoiceRow {
        id: section

        property string summary
        property string view

        width: parent.width
        horizontalPadding: 8
        verticalPadding: 8
        radius: 10
        Accessible.description: summary
        onClicked: {
            if (view)
                Layers.open("Tessellane.Exports/" + view, {work: panel.work, minimumHeight: panel.dialogHeight})
        }

        contentItem: RowLayout {
            spacing: 12

            Label {
                Layout.maximumWidth: section.width / 2
                text: section.text
                font.weight: 600
                wrapMode: Text.Wrap
            }
            Label {
                Layout.fillWidth: true
                text: section.summary
                color: AppColors.textSecondary
                horizontalAlignment: Text.AlignRight
                wrapMode: Text.Wrap
                maximumLineCount: 3
                elide: Text.ElideRight
            }
            Icon { name: "chevron_right"; size: 20; color: AppColors.textSecondary }
        }
    }

    OptionRow {
        isSwitch: true
        isOn: panel.sheet.flipHorizontal
        icon.name: "flip"
        text: Texts.translate("blueprintFlipHorizontal")
        onClicked: panel.work.changeSheet({flipHorizontal: !isOn})
    }
    Section {
        text: Texts.translate("blueprintTitleRow")
        summary: {
            if (!panel.sheet.showTitle)
                return Texts.translate("blueprintTitleHidden")
            return panel.sheet.titleText.trim() || panel.work.name.trim() || Texts.translate("blueprintTitleFallback")
        }
        view: "SheetTitleOptions"
    }
    Section {
        text: Texts.translate("blueprintSectionGrid")
        summary: Texts.translate("blueprintGridSummary", {
            size: panel.sheet.cellSize,
            minor: panel.interval(panel.sheet.minorInterval),
            major: panel.interval(panel.sheet.majorInterval)
        })
        view: "SheetGridOptions"
    }
    Section {
        text: Texts.translate("blueprintSectionIndex")
        summary: Texts.translate("blueprintIndexSummary",
                                 {stagger: Texts.translate(SheetStaggers.labelOf(panel.sheet.indexStagger))})
        view: "SheetIndexOptions"
    }
    Section {
        text: Texts.translate("blueprintSectionLegend")
        summary: Texts.translate("blueprintLegendSummary", {
            name: panel.sheet.paletteTitle.trim() || Texts.translate("blueprintPaletteNameHint"),
            columns: panel.sheet.legendColumns
        })
        view: "SheetLegendOptions"
    }
    Section {
        text: Texts.translate("blueprintWatermarkSection")
        summary: {
            if (!panel.sheet.showWatermark)
                return Texts.translate("editorSectionGridOff")
            if (panel.sheet.watermarkType !== "custom")
                return Texts.translate("blueprintWatermarkDefault")
            return panel.sheet.customWatermarkText.trim() || Texts.translate("blueprintWatermarkCustom")
        }
        onClicked: Layers.open("Tessellane.Exports/WatermarkSettingsDialog", {sheet: panel.sheet},
                               settings => { if (settings) panel.work.changeWatermark(settings) })
    }
    Heading { text: Texts.translate("blueprintSectionText") }
    OptionRow {
        isSwitch: true
        isOn: panel.sheet.boldText
        icon.name: "format_bold"
        text: Texts.translate("blueprintTextBold")
        onClicked: panel.work.changeSheet({boldText: !isOn})
    }
    Section {
        text: Texts.translate("blueprintFont")
        summary: panel.work.fontName || Texts.translate("blueprintFontDefault")
        view: "SheetFontOptions"
    }
    Heading { bottomPadding: 8; text: Texts.translate("blueprintSaveScale") }
    ChoiceChips {
        x: 8
        width: parent.width - 16
        options: ["blueprintScaleStandard", "blueprintScaleHigh", "blueprintScaleUltra"].map(
            (key, index) => ({value: index + 1, label: Texts.translate(key)}))
        current: panel.sheet.saveScale
        onChosen: saveScale => panel.work.changeSheet({saveScale})
    }
}

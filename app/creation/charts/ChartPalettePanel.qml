import QtQuick
import Tessellane.Components
import Tessellane.Creation

// The beads of a chart. Each can be replaced by another one.
Column {
    id: panel

    required property ChartExtraction extraction

    function replace(row: ChartPaletteRow) {
        const code = row.modelData.code
        const reason = row.focusReason
        Layers.open("Tessellane.Creation/ColorReplaceSheet", {code, palette: extraction.palette}, chosen => {
            if (!chosen || !extraction)
                return
            extraction.replaceColor(code, chosen)
            forceLayout()
            rowOf(chosen)?.forceActiveFocus(reason) // the row that had it is gone
        })
    }
    function rowOf(code: string): Item {
        for (let place = 0; place < colors.count; ++place) {
            if (colors.itemAt(place).modelData.code === code)
                return colors.itemAt(place)
        }
        return null
    }

    spacing: 8

    SectionTitle { width: parent.width; text: Texts.translate("editorColorCount", {count: colors.count}) }
    Label {
        width: parent.width
        text: Texts.translate("colorReplaceDescription")
        size: 13
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    Repeater {
        id: colors
        model: panel.extraction.colors

        ChartPaletteRow {
            id: row
            width: panel.width
            onClicked: panel.replace(row)
        }
    }
}

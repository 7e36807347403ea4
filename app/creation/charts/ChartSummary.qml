import QtQuick
import Tessellane.Components
import Tessellane.Creation

// What was read, to be compared with the printed chart.
Column {
    id: view

    required property ChartExtraction extraction
    readonly property var chart: extraction.result

    spacing: 6

    component Line: Label {
        width: view.width
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }

    Card {
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(parent.width, 560)
        height: preview.height + 16

        ChartPreviewPainter {
            id: preview
            x: 8
            y: 8
            width: parent.width - 16
            height: width * view.chart.rows / view.chart.columns
            chart: view.chart
        }
    }
    Line {
        topPadding: 8
        text: `${view.chart.columns} × ${view.chart.rows} · `
            + Texts.translate("chartExtractCodes", {count: view.chart.codes})
        font.weight: 600
    }
    Line {
        text: Texts.translate("chartExtractOcrUsedLocal")
        size: 13
        color: AppColors.textSecondary
    }
    Line {
        visible: view.extraction.lowConfidence > 0
        text: Texts.translate("chartExtractLowConfidence", {count: view.extraction.lowConfidence})
        color: AppColors.danger
    }
}

import QtQuick
import Tessellane.Components
import Tessellane.Creation

// What the reader of a chart is doing, and how far it is.
ScrollingColumn {
    id: view

    // A ChartExtractProgress.
    required property var progress
    readonly property string phase: progress.phase
    readonly property bool isLarge: progress.columns * progress.rows >= 1600
    readonly property var hints: {
        const large = isLarge ? ["chartExtractLoadingSubtitlePixels"] : []
        if (phase === "match")
            return ["chartExtractLoadingSubtitleSoon", "chartExtractLoadingSubtitleAlmost", ...large]
        return [...(isLarge ? ["chartExtractLoadingSubtitleComplex"] : []), ...large, "chartExtractLoadingSubtitleWait"]
    }
    property int hint: 0

    onHintsChanged: hint = 0
    margin: Metrics.margin(width)
    topPadding: Math.max(24, (height - 360) / 2)
    bottomPadding: 24
    spacing: 14

    Timer {
        interval: 2800
        repeat: true
        running: view.visible && view.hints.length > 1
        onTriggered: ++view.hint
    }

    LoomCat { anchors.horizontalCenter: parent.horizontalCenter }
    ChangingText {
        width: parent.width
        text: Texts.translate({
            grid: "chartExtractLoadingGrid",
            ocr: "chartExtractLoadingRead",
            sample: "chartExtractLoadingColors",
            match: "chartExtractLoadingAlmost"
        }[view.phase])
        size: 20
        weight: 800
        color: AppColors.textPrimary
    }
    ChangingText {
        width: parent.width
        text: Texts.translate(view.hints[view.hint % view.hints.length])
    }
    CreepingBar {
        width: parent.width
        share: view.progress.share
    }
    ExtractEtaCountdown {
        width: parent.width
        estimate: view.progress.secondsLeft
        share: view.progress.share
    }
    Label {
        width: parent.width
        text: Texts.translate("chartExtractKeepPage")
        size: 13
        color: AppColors.textSecondary
        horizontalAlignment: Text.AlignHCenter
        wrapMode: Text.Wrap
    }
}

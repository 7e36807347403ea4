import QtQuick
import QtQuick.Layouts
import Tessellane.Ai
import Tessellane.Components
import Tessellane.Editor

// Shows what the AI has made in beads, before it comes to the canvas.
AiDialog {
    id: dialog

    required property AiWorkspace workspace

    symbol: "palette"
    title: Texts.translate("voziruroApplyTitle")
    defaultAction: apply
    isPersonal: true
    actions: [
        AiSecondaryButton { text: Texts.translate("voziruroNotNow"); onClicked: dialog.close() },
        AiPrimaryButton {
            id: apply
            icon.name: "check"
            text: Texts.translate(placing.isBusy ? "voziruroMapping" : "voziruroApplyToCanvas")
            enabled: placing.isReady && !placing.isBusy
            onClicked: placing.place()
        }
    ]

    ResultPlacing { id: placing; workspace: dialog.workspace; onPlaced: dialog.close() }

    CheckerBackground {
        width: parent.width
        height: Math.max(180, Math.min(width * placing.size.height / Math.max(placing.size.width, 1), 0.42 * dialog.windowHeight))
        radius: 8

        PictureView {
            anchors { fill: parent; margins: 8 }
            fit: PictureView.Contain
            smooth: false
            image: placing.picture
        }
        ProgressRing { anchors.centerIn: parent; visible: placing.isBusy && !placing.isReady; color: AiColors.accent }
    }
    GridLayout {
        width: parent.width
        columns: facts.implicitWidth + report.implicitWidth + columnSpacing > width ? 1 : 2

        Label {
            id: facts
            Layout.fillWidth: true
            text: `${placing.size.width} × ${placing.size.height} → ${placing.targetText} · `
                  + Texts.translate("editorColorCount", {count: placing.colorCount})
            size: 13
            font.weight: 700
            color: AiColors.textPrimary
            wrapMode: Text.Wrap
        }
        AiContentReportButton {
            id: report
            Layout.leftMargin: parent.columns === 1 ? -12 : 0
            scheme: dialog.scheme
            picture: placing.picture
        }
    }
    Flow {
        width: parent.width
        spacing: 8

        Repeater {
            model: [
                {value: "ciede2000", label: "voziruroAlgoPerceptual"},
                {value: "weighted", label: "voziruroAlgoWeighted"},
                {value: "euclidean", label: "voziruroAlgoEuclidean"}
            ]

            AiChoiceChip {
                required property var modelData

                text: Texts.translate(modelData.label)
                selected: placing.algorithm === modelData.value
                onClicked: placing.algorithm = modelData.value
            }
        }
    }
    AiSliderRow {
        width: parent.width
        title: Texts.translate("voziruroMostColors")
        from: 0
        to: 64
        value: placing.mostColors
        valueText: value > 0 ? Texts.translate("editorColorCount", {count: value}) : Texts.translate("voziruroUnlimited")
        onMoved: value => placing.mostColors = value
    }
    Label {
        width: parent.width
        text: Texts.translate(placing.coversSources ? "voziruroApplyHintLayer" : "voziruroApplyHint")
        size: 12
        color: AiColors.textSecondary
        wrapMode: Text.Wrap
    }
}

import QtQuick
import Tessellane.Community
import Tessellane.Components
import Tessellane.Console

// A work with what the automatic review has found in it, and what has been decided about it.
ReviewSheet {
    id: sheet

    title: Texts.translate("adminArtworkTitle")
    summary: Column {
        id: column

        readonly property var artwork: sheet.detail.value.artwork
        readonly property var risks: sheet.detail.value.riskSources

        spacing: 10

        Loader {
            width: parent.width
            height: 200
            active: Boolean(column.artwork.previewUrl)
            visible: active
            sourceComponent: ArtworkCover { radius: 12; artwork: ({previewUrl: column.artwork.previewUrl}) }
        }
        SelectableLabel { width: parent.width; text: column.artwork.title; font.weight: 700 }
        FactChips {
            width: parent.width
            facts: [
                Texts.translate("adminStatusLabel", {status: ReviewLooks.statusText(column.artwork.status)}),
                Texts.translate("adminReviewStageChip", {stage: ReviewLooks.stageText(column.artwork.reviewStage)}),
                Texts.translate("adminEntryId", {id: String(column.artwork.id)}),
                column.artwork.isRecommended === 1 ? Texts.translate("adminRecommended") : "",
                column.artwork.weightScore > 0
                    ? Texts.translate("adminArtworkWeight", {weight: column.artwork.weightScore}) : ""
            ]
        }
        Label {
            topPadding: 6
            visible: column.risks.length > 0
            text: Texts.translate("adminArtworkRiskSource")
            font.weight: 700
        }
        Repeater {
            model: column.risks

            Notice {
                required property var modelData

                width: column.width
                tone: AppColors.warning
                text: Texts.translate("adminArtworkRiskInfo", {
                    label: modelData.riskLabel, type: modelData.riskType, score: modelData.riskScore
                })
            }
        }
    }
}

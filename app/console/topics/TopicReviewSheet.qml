import QtQuick
import Tessellane.Components
import Tessellane.Console

// A topic, and what has been decided about it.
ReviewSheet {
    id: sheet

    title: Texts.translate("adminTopicTitle")
    summary: Column {
        id: column

        readonly property var topic: sheet.detail.value.topic

        spacing: 10

        SelectableLabel { width: parent.width; text: column.topic.title; font.weight: 700 }
        FactChips {
            width: parent.width
            facts: [
                Texts.translate("adminStatusLabel", {status: ReviewLooks.statusText(column.topic.status)}),
                Texts.translate("adminReviewStageChip", {stage: ReviewLooks.stageText(column.topic.reviewStage)}),
                Texts.translate("adminEntryId", {id: String(column.topic.id)}),
                column.topic.creator?.displayName
                    ? Texts.translate("adminSubmittedBy", {name: column.topic.creator.displayName}) : ""
            ]
        }
    }
}

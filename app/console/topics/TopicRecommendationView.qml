import QtQuick
import Tessellane.Components
import Tessellane.Console

// A topic that is recommended, when and how.
Column {
    id: view

    required property var recommendation
    readonly property string name:
        recommendation.title.trim() || Texts.translate("adminTargetTopic", {id: String(recommendation.topicId)})
    readonly property bool isEnabled: recommendation.status === "enabled"

    spacing: 8

    Item {
        width: parent.width
        height: Math.max(title.height, status.height)

        Icon {
            id: star
            name: view.isEnabled ? "star" : "star_outline"
            size: 20
            color: view.isEnabled ? AppColors.accent : AppColors.textSecondary
        }
        Label {
            id: title
            anchors { left: star.right; leftMargin: 8; right: status.left; rightMargin: 10 }
            text: view.name
            font.weight: 700
            wrapMode: Text.Wrap
        }
        ToneLabel {
            id: status
            anchors.right: parent.right
            text: Texts.translate(view.isEnabled ? "adminTopicRecommendOn" : "adminTopicRecommendOff")
            tone: view.isEnabled ? AppColors.success : AppColors.textSecondary
        }
    }
    ReviewedText {
        width: parent.width
        text: view.recommendation.intro.trim()
        size: 13
        color: AppColors.textSecondary
    }
    FactChips {
        width: parent.width
        facts: [
            Texts.translate("adminEntryId", {id: String(view.recommendation.id)}),
            Texts.translate("adminTargetTopic", {id: String(view.recommendation.topicId)}),
            Texts.translate("adminSortLabel", {sort: String(view.recommendation.sort)}),
            view.recommendation.start
                ? Texts.translate("adminStart", {time: view.recommendation.start.slice(0, 16)}) : "",
            view.recommendation.end ? Texts.translate("adminEnd", {time: view.recommendation.end.slice(0, 16)}) : ""
        ]
    }
    ReviewRemark { width: parent.width; text: view.recommendation.remark }
}

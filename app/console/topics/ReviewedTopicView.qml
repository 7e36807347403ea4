import QtQuick
import Tessellane.Components
import Tessellane.Console
import Tessellane.Forum

// A topic with what moderators have to know of it. A press on its title shows the works in it.
Column {
    id: view

    required property var topic
    readonly property string name: topic.title.trim() || Texts.translate("adminTargetTopic", {id: String(topic.id)})

    spacing: 8

    ReviewedTitle {
        width: parent.width
        text: view.name
        status: ReviewLooks.statusText(view.topic.status)
        tone: ReviewLooks.statusTone(view.topic.status)
        onClicked: Router.push("topicArtworks", {topicId: view.topic.id, topic: text})
    }
    ReviewedText {
        width: parent.width
        text: view.topic.intro.trim()
        font.weight: 600
    }
    ReviewedText {
        width: parent.width
        text: view.topic.description.trim()
        size: 13
        color: AppColors.textSecondary
    }
    SuggestionPictures {
        width: parent.width
        visible: view.topic.pictures.length > 0
        addresses: view.topic.pictures
    }
    Label {
        width: parent.width
        text: ["#" + view.topic.id, view.topic.creator?.displayName || "-",
               view.topic.isRecommended ? Texts.translate("adminRecommended") : "",
               ReviewLooks.stageText(view.topic.reviewStage), view.topic.createdOn || "-"].filter(Boolean).join(" · ")
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    ReviewRemark { width: parent.width; text: view.topic.reviewRemark ?? "" }
}

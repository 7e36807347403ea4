import QtQuick
import Tessellane.Community
import Tessellane.Components
import Tessellane.Console

// What a comment says, who has written it and where. A press on that leads there.
Column {
    id: view

    required property var comment
    readonly property string name: comment.content.trim() || Texts.translate("adminCommentImageTag")

    function openTarget() {
        if (comment.targetType === 1)
            Router.push("artworkDetail", {artworkId: comment.targetId})
        else if (comment.targetType === 2)
            Router.push("topicDetail", {topicId: comment.targetId})
    }

    spacing: 6

    Item {
        width: parent.width
        height: Math.max(text.height, status.height)

        ReviewedText {
            id: text
            anchors { left: parent.left; right: status.left; rightMargin: 10 }
            text: view.name
            font.weight: 600
        }
        ToneLabel {
            id: status
            anchors.right: parent.right
            text: ReviewLooks.statusText(view.comment.status)
            tone: ReviewLooks.statusTone(view.comment.status)
        }
    }
    Loader {
        width: 96
        height: 96
        active: Boolean(view.comment.imageUrl)
        visible: active
        sourceComponent: BareButton {
            focusRadius: 10
            text: Texts.translate("adminCommentImageTag")
            contentItem: NetworkImageView { radius: 10; address: view.comment.imageUrl }
            onClicked: Layers.open("Tessellane.Components/PictureViewer", {
                pictures: [{url: view.comment.imageUrl, title: view.comment.content}], index: 0
            })
        }
    }
    TextLink {
        width: Math.min(implicitWidth, parent.width)
        text: [CommentTexts.placeOf(view.comment), view.comment.targetTitle].filter(Boolean).join(" · ")
        onClicked: view.openTarget()
    }
    Label {
        width: parent.width
        text: ["#" + view.comment.id, CommentTexts.nameOf(view.comment.author),
               ReviewLooks.stageText(view.comment.reviewStage), view.comment.createdOn || "-"].join(" · ")
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
}

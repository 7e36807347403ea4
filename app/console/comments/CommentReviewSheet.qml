import QtQuick
import Tessellane.Account
import Tessellane.Components
import Tessellane.Console

// A comment with its author, and what has been decided about it.
ReviewSheet {
    id: sheet

    title: Texts.translate("adminCommentTitle")
    headlineOf: log => CommentTexts.actionText(log.action)
    summary: Column {
        id: column

        readonly property var comment: sheet.detail.value.comment
        readonly property var author: sheet.detail.value.author

        spacing: 10

        Item {
            width: parent.width
            height: 40

            UserAvatar { id: face; implicitWidth: 40; user: column.author }
            Column {
                anchors { left: face.right; leftMargin: 10; right: status.left; rightMargin: 10
                          verticalCenter: parent.verticalCenter }

                Label {
                    width: parent.width
                    text: CommentTexts.nameOf(column.author)
                    font.weight: 700
                    elide: Text.ElideRight
                }
                Label {
                    width: parent.width
                    text: ReviewLooks.formatAdminDateTime(column.comment.createdAt, true, true)
                    size: 12
                    color: AppColors.textSecondary
                }
            }
            ToneLabel {
                id: status
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                text: ReviewLooks.statusText(column.comment.status)
                tone: ReviewLooks.statusTone(column.comment.status)
            }
        }
        SelectableLabel { width: parent.width; visible: text !== ""; text: column.comment.content }
        Loader {
            width: parent.width
            height: 200
            active: Boolean(column.comment.imageUrl)
            visible: active
            sourceComponent: NetworkImageView { radius: 12; address: column.comment.imageUrl }
        }
        FactChips {
            width: parent.width
            facts: [
                Texts.translate("adminReviewStageChip", {stage: ReviewLooks.stageText(column.comment.reviewStage)}),
                Texts.translate("adminEntryId", {id: String(column.comment.id)}),
                CommentTexts.placeOf(column.comment),
                column.comment.replyToId
                    ? Texts.translate("adminCommentReplyTo", {id: String(column.comment.replyToId)}) : ""
            ]
        }
    }
}

import QtQuick
import Tessellane.Components
import Tessellane.Community

// The first answers to a comment, in a line or two each, and how many there are.
Surface {
    id: box

    required property var comment
    required property CommentThread thread
    readonly property bool isLoading: thread.replies.content === PagedList.FirstLoading

    implicitHeight: lines.height + 16
    radius: 10
    color: AppColors.panelBackground
    Component.onCompleted: thread.load()

    Column {
        id: lines
        x: 10
        y: 8
        width: parent.width - 20
        spacing: 4

        Repeater {
            id: answers
            model: box.thread.replies

            Label {
                required property var modelData
                readonly property string name: modelData.author.displayName.trim()
                                               || Texts.translate("commentAnonymousUser")
                readonly property string answered: modelData.replyToUser?.displayName.trim() ?? ""
                readonly property string people:
                    answered ? name + " " + Texts.translate("commentReplyToShort", {author: answered}) : name

                width: lines.width
                text: Texts.translate("commentReplyLine", {author: people, text: modelData.content.trim()
                                                                               || Texts.translate("commentImageOnly")})
                size: 12
                color: AppColors.textSecondary
                wrapMode: Text.Wrap
                elide: Text.ElideRight
                maximumLineCount: 2
            }
        }
        LaterView {
            visible: box.isLoading
            sourceComponent: ProgressRing { size: 12 }
        }
        Label {
            width: parent.width
            visible: box.comment.replyCount > answers.count && (answers.count > 0 || !box.isLoading)
            text: Texts.translate(answers.count > 0 ? "commentViewAllReplies" : "commentReplyCount",
                                  {count: box.comment.replyCount})
            size: 12
            font.weight: 600
            color: AppColors.accent
        }
    }
}

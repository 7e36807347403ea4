import QtQuick
import Tessellane.Account
import Tessellane.Artwork
import Tessellane.Community
import Tessellane.Components

// A comment in short, with its first answers. It opens the whole conversation.
BareButton {
    id: row

    required property var comment
    required property CommentThreads threads
    property bool isFirst: false
    readonly property string name: comment.author.displayName.trim() || Texts.translate("commentAnonymousUser")

    text: row.name + ": " + words.text
    topPadding: isFirst ? 0 : 12
    bottomPadding: 12
    focusRadius: 8

    contentItem: Item {
        implicitHeight: texts.height

        UserAvatar { id: face; implicitWidth: 28; borderWidth: 1; user: row.comment.author }
        Column {
            id: texts
            anchors { left: face.right; leftMargin: 10; right: parent.right }
            spacing: 3

            Item {
                width: parent.width
                height: name.height

                Label {
                    id: name
                    width: Math.min(implicitWidth, parent.width - age.width - 8)
                    text: row.name
                    size: 13
                    font.weight: 700
                    elide: Text.ElideRight
                }
                Label {
                    id: age
                    anchors { left: name.right; leftMargin: 8; baseline: name.baseline }
                    text: Texts.age(row.comment.createdAt, 30)
                    size: 11
                    color: AppColors.textSecondary
                }
            }
            Label {
                id: words
                width: parent.width
                text: row.comment.content.trim() || Texts.translate("commentImageOnly")
                size: 13
                wrapMode: Text.Wrap
                elide: Text.ElideRight
                maximumLineCount: 2
            }
            Row {
                visible: row.comment.likeCount > 0
                spacing: 4

                Icon { name: "thumb_up"; outlined: true; size: 12; color: AppColors.textSecondary }
                Label { text: row.comment.likeCount; size: 11; color: AppColors.textSecondary }
            }
            Loader {
                width: parent.width
                active: row.comment.replyCount > 0
                visible: active
                sourceComponent: ReplyPreviews { comment: row.comment; thread: row.threads.threadOf(row.comment.id) }
            }
        }
    }
    Divider { width: parent.width; visible: !row.isFirst }
}

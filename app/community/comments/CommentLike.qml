import QtQuick
import Tessellane.Components
import Tessellane.Community

// Likes a comment, and tells how many do.
BareButton {
    id: button

    required property var comment
    required property CommentActions actions
    readonly property color inkColor: comment.isLiked ? AppColors.accent : AppColors.textSecondary

    text: Texts.translate("artworkLike")
    focusRadius: 6
    horizontalPadding: 4
    Accessible.checkable: true
    Accessible.checked: comment.isLiked
    Accessible.description: comment.likeCount

    onClicked: actions.threads.like(comment)

    contentItem: Row {
        spacing: 4

        Icon {
            name: "thumb_up"
            outlined: !button.comment.isLiked
            size: 16
            color: button.inkColor
        }
        Label {
            anchors.verticalCenter: parent.verticalCenter
            visible: button.comment.likeCount > 0
            text: button.comment.likeCount
            size: 12
            color: button.inkColor
        }
    }
}

import QtQuick
import Tessellane.Components
import Tessellane.Community

// The answers to a comment, a few at a time.
Column {
    id: view

    required property CommentThread thread
    required property CommentThreads threads
    required property CommentActions actions
    readonly property PagedList replies: thread.replies
    readonly property bool isLoading: replies.content === PagedList.FirstLoading
                                      || replies.loadMoreStatus === PagedList.Loading
    readonly property bool hasFailed: replies.content === PagedList.LoadFailed
                                      || replies.loadMoreStatus === PagedList.Error

    topPadding: 6
    spacing: 14

    component Answer: CommentItem {
        required property var modelData

        width: view.width
        comment: modelData
        threads: view.threads
        actions: view.actions
        isReply: true
    }

    Repeater { model: view.replies; Answer {} }
    Loader {
        active: view.isLoading
        visible: active
        sourceComponent: ProgressRing { size: 18 }
    }
    Loader {
        active: !view.isLoading && (view.hasFailed || (view.replies.content === PagedList.Items
                                                       && view.replies.loadMoreStatus === PagedList.Hidden))
        visible: active
        sourceComponent: TextLink {
            text: Texts.translate(view.hasFailed ? "commentRepliesLoadFailed" : "commentExpandMoreReplies")
            icon.name: view.hasFailed ? "refresh" : ""
            color: view.hasFailed ? AppColors.danger : AppColors.accent
            onClicked: view.replies.content === PagedList.LoadFailed ? view.replies.refresh() : view.replies.loadMore()
        }
    }
    Repeater { model: view.thread.own; Answer {} }
    Row {
        visible: !view.isLoading
        spacing: 10

        Rectangle {
            anchors.verticalCenter: parent.verticalCenter
            width: 28
            height: 1
            color: AppColors.border
        }
        TextLink {
            text: Texts.translate("commentCollapseReplies")
            icon.name: "expand_less"
            onClicked: view.thread.close()
        }
    }
}

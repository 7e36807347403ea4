import QtQuick
import Tessellane.Components
import Tessellane.Community

// A comment with its answers, as far as they are open.
Column {
    id: card

    required property var modelData
    required property CommentThreads threads
    required property CommentActions actions
    // Most comments have no answers.
    readonly property CommentThread thread: modelData.replyCount > 0 ? threads.threadOf(modelData.id) : null

    spacing: 4

    CommentItem {
        width: parent.width
        comment: card.modelData
        threads: card.threads
        actions: card.actions
    }
    Loader {
        x: 46
        width: parent.width - x
        active: Boolean(card.thread)
        visible: active
        sourceComponent: card.thread?.isOpen ? answers : opener
    }

    Component {
        id: opener
        Item {
            implicitHeight: link.height

            TextLink {
                id: link
                text: Texts.translate("commentExpandReplies", {count: card.modelData.replyCount})
                icon.name: "expand_more"
                onClicked: card.thread.open()
            }
        }
    }
    Component {
        id: answers
        CommentReplies { thread: card.thread; threads: card.threads; actions: card.actions }
    }
}

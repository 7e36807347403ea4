import QtQuick
import Tessellane.Components
import Tessellane.Forum

// One suggestion, and what is said to it.
Page {
    id: page

    required property var suggestionId

    title: Texts.translate("suggestionDetailTitle")
    subtitle: Texts.translate("suggestionDetailSubtitle")

    ShownSuggestion {
        id: wish
        suggestionId: page.suggestionId
        onRemoved: if (page.enabled) Router.back()
    }
    Loader {
        anchors.fill: parent
        focus: true
        sourceComponent: wish.suggestion ? content : wish.loading.failure ? failed : loading

        Component {
            id: loading
            Item { LoadingAnimation { anchors.centerIn: parent } }
        }
        Component {
            id: failed
            Item {
                LoadFailedView {
                    anchors.centerIn: parent
                    width: Math.min(parent.width - 48, 420)
                    failure: wish.loading.failure
                    onRetry: wish.load()
                }
            }
        }
        Component {
            id: content
            ScrollingColumn {
                focus: true
                margin: Math.max(width < 720 ? 16 : 24, (width - 820) / 2)
                spacing: 14

                Item { width: 1; height: 1 }
                SuggestionText { width: parent.width; shown: wish }
                Row {
                    topPadding: 8
                    spacing: 8

                    Label { text: Texts.translate("suggestionOfficialReplies"); size: 16; font.weight: 700 }
                    Label {
                        anchors.baseline: parent.children[0].baseline
                        text: wish.replies.length
                        size: 14
                        color: AppColors.textSecondary
                    }
                }
                Label {
                    width: parent.width
                    visible: wish.replies.length === 0
                    text: Texts.translate("suggestionNoReply")
                    color: AppColors.textSecondary
                }
                Repeater {
                    model: wish.replies

                    SuggestionReplyCard {
                        required property var modelData

                        width: parent.width
                        reply: modelData
                    }
                }
                Item { width: 1; height: 24 }
            }
        }
    }
}

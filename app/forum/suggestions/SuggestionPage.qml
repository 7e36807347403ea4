import QtQuick
import Tessellane.Components
import Tessellane.Forum

// One suggestion, and what is said to it.
Page {
    property alias suggestionId: wish.recordId

    title: Texts.translate("suggestionDetailTitle")
    subtitle: Texts.translate("suggestionDetailSubtitle")

    ShownSuggestion { id: wish }
    RecordPane {
        shown: wish

        ColumnPane {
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
        }
    }
}

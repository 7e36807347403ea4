import QtQuick
import QtQuick.Layouts
import Tessellane.Account
import Tessellane.Components
import Tessellane.Forum

// A suggestion as its author has written it, and how far it has come.
Card {
    id: card

    required property ShownSuggestion shown
    readonly property var suggestion: shown.record
    readonly property var author: suggestion.author

    implicitHeight: content.implicitHeight + 40

    SuggestionVoting { id: votes }

    ColumnLayout {
        id: content
        x: 20
        y: 20
        width: parent.width - 40
        spacing: 16

        RowLayout {
            spacing: 10

            Loader {
                sourceComponent: card.author.isAnonymous && !card.author.avatar ? hidden : face

                Component { id: face; UserAvatar { implicitWidth: 38; borderWidth: 1; user: card.author } }
                Component { id: hidden; IconBadge { implicitWidth: 38; implicitHeight: 38; radius: 19; symbol: "visibility_off" } }
            }
            Column {
                Layout.fillWidth: true
                spacing: 3

                Label {
                    width: parent.width
                    text: SuggestionLooks.authorName(card.author)
                    font.weight: 700
                    elide: Text.ElideRight
                }
                Label {
                    width: parent.width
                    text: SuggestionLooks.age(card.suggestion.createdAt)
                    size: 12
                    color: AppColors.textSecondary
                    elide: Text.ElideRight
                }
            }
            VoteButton { suggestion: card.suggestion; voting: votes }
        }
        ToneLabel {
            text: SuggestionLooks.statusText(card.suggestion.status)
            textSize: 11
            tone: SuggestionLooks.statusTone(card.suggestion.status)
        }
        SuggestionSteps { Layout.fillWidth: true; status: card.suggestion.status }
        Label {
            Layout.fillWidth: true
            text: card.suggestion.title
            size: 20
            font.weight: 800
            wrapMode: Text.Wrap
        }
        Label {
            Layout.fillWidth: true
            text: card.suggestion.content ?? card.suggestion.summary
            leading: 1.55
            wrapMode: Text.Wrap
        }
        SuggestionPictures {
            Layout.fillWidth: true
            visible: card.suggestion.images.length > 0
            addresses: card.suggestion.images
        }
        Notice {
            Layout.fillWidth: true
            visible: card.suggestion.rejectReason !== ""
            symbol: "info_outline"
            tone: AppColors.warning
            text: Texts.translate("suggestionRejectReason", {reason: card.suggestion.rejectReason})
        }
        TextButton {
            Layout.alignment: Qt.AlignRight
            visible: card.suggestion.isMine && card.suggestion.status === "pending"
            color: AppColors.danger
            icon.name: "delete_outline"
            loading: card.shown.removing.running
            text: Texts.translate("suggestionDeleteTitle")
            onClicked: card.shown.remove()
        }
    }
}

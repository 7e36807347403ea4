import QtQuick
import QtQuick.Layouts
import Tessellane.Components
import Tessellane.Forum

// The beginning of a suggestion, which opens it.
PressableCard {
    id: card

    required property var suggestion
    required property SuggestionVoting voting

    text: suggestion.title
    focusRadius: 16
    Accessible.description: [summary.text, origin.text, status.text].filter(Boolean).join(", ")
    onClicked: Router.push("suggestionDetail", {id: suggestion.id})

    contentItem: Card {
        implicitHeight: body.implicitHeight + 28
        borderColor: card.hovered ? AppColors.accent : AppColors.border

        RowLayout {
            id: body
            anchors { fill: parent; margins: 14 }
            spacing: 14

            VoteButton {
                Layout.alignment: Qt.AlignTop
                isUpright: true
                focusPolicy: Qt.ClickFocus
                suggestion: card.suggestion
                voting: card.voting
            }
            ColumnLayout {
                Layout.alignment: Qt.AlignTop
                spacing: 6

                Label {
                    Layout.fillWidth: true
                    text: card.text
                    size: 15
                    font.weight: 700
                    wrapMode: Text.Wrap
                    maximumLineCount: 2
                    elide: Text.ElideRight
                }
                Label {
                    id: summary
                    Layout.fillWidth: true
                    visible: text !== ""
                    text: card.suggestion.summary
                    size: 13
                    leading: 1.45
                    color: AppColors.textSecondary
                    wrapMode: Text.Wrap
                    maximumLineCount: 2
                    elide: Text.ElideRight
                }
                Row {
                    visible: card.suggestion.images.length > 0
                    spacing: 6

                    Repeater {
                        model: card.suggestion.images.slice(0, 3)

                        NetworkImageView {
                            required property string modelData

                            width: 56
                            height: 56
                            radius: 8
                            address: modelData
                        }
                    }
                }
                RowLayout {
                    spacing: 8

                    Label {
                        id: origin
                        Layout.fillWidth: true
                        text: SuggestionLooks.authorName(card.suggestion.author) + "  "
                            + SuggestionLooks.age(card.suggestion.createdAt)
                        size: 12
                        color: AppColors.textSecondary
                        elide: Text.ElideRight
                    }
                    Icon {
                        visible: card.suggestion.commentCount > 0
                        name: "chat_bubble_outline"
                        size: 14
                        color: AppColors.textSecondary
                    }
                    Label {
                        Layout.leftMargin: -4
                        visible: card.suggestion.commentCount > 0
                        text: card.suggestion.commentCount
                        size: 12
                        color: AppColors.textSecondary
                    }
                    ToneLabel {
                        id: status
                        text: SuggestionLooks.statusText(card.suggestion.status)
                        textSize: 11
                        tone: SuggestionLooks.statusTone(card.suggestion.status)
                    }
                }
            }
        }
    }
}

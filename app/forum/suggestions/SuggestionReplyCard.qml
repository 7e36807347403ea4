import QtQuick
import Tessellane.Components
import Tessellane.Forum

// What the makers of the program say to a suggestion.
Card {
    id: card

    required property var reply
    readonly property bool isPrivate: reply.visibility === 2
    // To whom it is shown then.
    property string privateText: Texts.translate("suggestionReplyPrivateTag")

    implicitHeight: content.height + 32
    borderColor: isPrivate ? Qt.alpha(AppColors.accent, 0.5) : AppColors.border

    Column {
        id: content
        x: 16
        y: 16
        width: parent.width - 32
        spacing: 10

        Flow {
            width: parent.width
            spacing: 8

            Icon { name: "campaign"; size: 20 }
            Label {
                text: card.reply.adminName.trim() || Texts.translate("suggestionTeam")
                font.weight: 700
            }
            ToneLabel { text: Texts.translate("suggestionOfficial"); textSize: 10 }
            ToneLabel {
                visible: card.isPrivate
                text: card.privateText
                textSize: 10
                tone: AppColors.warning
            }
            Label { topPadding: 2; text: card.reply.createdAt; size: 12; color: AppColors.textSecondary }
        }
        Label {
            width: parent.width
            visible: text !== ""
            text: card.reply.content
            leading: 1.55
            wrapMode: Text.Wrap
        }
        SuggestionPictures {
            width: parent.width
            visible: card.reply.image !== ""
            addresses: card.reply.image ? [card.reply.image] : []
        }
    }
}

import QtQuick
import Tessellane.Components
import Tessellane.Console
import Tessellane.Forum

// A suggestion with what counts for a decision. A press on its title shows what has been said to it.
Column {
    id: view

    required property var suggestion

    signal opened()

    spacing: 8

    ReviewedTitle {
        width: parent.width
        text: view.suggestion.title
        status: SuggestionLooks.statusText(view.suggestion.status)
        tone: SuggestionLooks.statusTone(view.suggestion.status)
        onClicked: view.opened()
    }
    ReviewedText {
        width: parent.width
        text: view.suggestion.content?.trim() ?? ""
    }
    SuggestionPictures {
        width: parent.width
        visible: view.suggestion.images.length > 0
        addresses: view.suggestion.images
    }
    Label {
        width: parent.width
        text: ["#" + view.suggestion.id, view.suggestion.author.nickname.trim() || Texts.translate("userUnknown"),
               Texts.translate("suggestionAdminVotes", {count: view.suggestion.voteCount}),
               SuggestionLooks.age(view.suggestion.createdAt)].join(" · ")
        size: 12
        color: AppColors.textSecondary
        wrapMode: Text.Wrap
    }
    ToneLabel {
        visible: view.suggestion.isHidden === 1
        text: Texts.translate("suggestionAdminHidden")
        tone: AppColors.danger
        textSize: 11
    }
}

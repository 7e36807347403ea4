import QtQuick
import Tessellane.Components
import Tessellane.Console
import Tessellane.Forum

// What people wish for the program, for those who decide on it.
ConsolePage {
    id: page

    function showDetail(suggestion: var) {
        Layers.open("Tessellane.Console/SuggestionReviewSheet", {
            detail: suggestions.detailOf(suggestion.id), queue: suggestions, suggestionId: suggestion.id
        })
    }

    title: Texts.translate("suggestionAdminEntry")
    list: suggestions
    parts: [{value: "all", label: Texts.translate("adminAll")},
            ...["pending", "reviewing", "adopted", "shipped", "rejected"]
                .map(status => ({value: status, label: SuggestionLooks.statusText(status)}))]
    searchHint: Texts.translate("suggestionAdminSearchHint")
    emptyIcon: "lightbulb"
    emptyText: Texts.translate("suggestionAdminEmpty")
    header: Item {
        implicitHeight: figures.height + 12

        SuggestionFigures { id: figures; width: parent.width }
    }
    delegate: ReviewCard {
        id: card
        queue: suggestions
        hasLog: false
        tools: DecisionButton {
            text: Texts.translate("suggestionAdminReply")
            icon.name: "chat_bubble_outline"
            onClicked: page.showDetail(card.modelData)
        }

        ReviewedSuggestionView {
            width: parent.width
            suggestion: card.modelData
            onOpened: page.showDetail(suggestion)
        }
    }

    SuggestionReviews { id: suggestions; part: "all" }
}

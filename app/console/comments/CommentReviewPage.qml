import QtQuick
import Tessellane.Components
import Tessellane.Console

// Comments that wait for a moderator, and all others.
ConsolePage {
    id: page

    title: Texts.translate("adminCommentReview")
    list: comments
    parts: [{value: "reviewing", label: Texts.translate("publishResultReviewing")},
            {value: "manualReview", label: Texts.translate("reviewManual")},
            {value: "all", label: Texts.translate("adminCommentTabAll")}]
    searchHint: Texts.translate("adminCommentSearchHint")
    explanation: Texts.translate({reviewing: "adminCommentDescReviewing", manualReview: "adminCommentDescManual",
                                  all: "adminCommentDescAll"}[comments.part])
    emptyIcon: "chat_bubble_outline"
    emptyText: Texts.translate("adminCommentEmptyTab", {
        label: parts.find(part => part.value === comments.part).label
    })
    delegate: ReviewCard {
        id: card
        queue: comments
        subject: view.name
        onLogWanted: Layers.open("Tessellane.Console/CommentReviewSheet", {detail: comments.detailOf(modelData.id)})

        ReviewedCommentView { id: view; width: parent.width; comment: card.modelData }
    }

    CommentReviews { id: comments; part: "reviewing" }
}

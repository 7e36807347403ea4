import QtQuick
import Tessellane.Components
import Tessellane.Console

// Works that wait for a moderator, and all others.
ConsolePage {
    title: Texts.translate("adminArtworkManagement")
    list: artworks
    parts: [{value: "review", label: Texts.translate("adminToReview")},
            {value: "passed", label: Texts.translate("adminPassed")},
            {value: "all", label: Texts.translate("adminArtworkTabAll")}]
    searchHint: Texts.translate("adminArtworkSearchHint")
    explanation: Texts.translate({review: "adminArtworkDescReview", passed: "adminArtworkDescApproved",
                                  all: "adminArtworkDescAll"}[artworks.part])
    emptyText: Texts.translate({review: "adminArtworkEmptyReview", passed: "adminArtworkEmptyApproved",
                                all: "adminArtworkEmptyAll"}[artworks.part])
    emptyHint: Texts.translate("adminArtworkEmptySearchHint")
    delegate: ReviewCard {
        id: card
        queue: artworks
        subject: view.name
        tools: DecisionButton {
            text: Texts.translate("adminTagLabel")
            icon.name: "sell"
            onClicked: Layers.open("Tessellane.Console/ArtworkTagDialog", {artwork: card.modelData})
        }
        onLogWanted: Layers.open("Tessellane.Console/ArtworkReviewSheet", {detail: artworks.detailOf(modelData.id)})

        ReviewedArtworkView { id: view; width: parent.width; artwork: card.modelData }
    }

    ArtworkReviews { id: artworks; part: "review" }
}

import QtQuick
import Tessellane.Components
import Tessellane.Console

// Topics that wait for a moderator, all others, and those that are recommended to everybody.
ConsolePage {
    id: page

    property bool showsRecommendations: false

    function choose(part: var) {
        const wanted = part === "recommend" ? recommendations : topics
        wanted.part = part
        showsRecommendations = wanted === recommendations
    }

    title: Texts.translate("adminTopicManagement")
    list: showsRecommendations ? recommendations : topics
    parts: [{value: "review", label: Texts.translate("adminToReview")},
            {value: "passed", label: Texts.translate("adminTopicTabPublished")},
            {value: "takenDown", label: Texts.translate("adminStatusTakenDown")},
            {value: "recommend", label: Texts.translate("adminRecommended")},
            {value: "all", label: Texts.translate("adminAll")}]
    searchHint: showsRecommendations ? "" : Texts.translate("adminTopicSearchHint")
    explanation: Texts.translate({review: "adminTopicDescReview", passed: "adminTopicDescPublished",
                                  takenDown: "adminTopicDescTakenDown", recommend: "adminTopicRecommendHint",
                                  all: "adminTopicDescAll"}[list.part])
    emptyIcon: showsRecommendations ? "star_outline" : "forum"
    emptyText: Texts.translate({review: "adminTopicEmptyReview", passed: "adminTopicEmptyPublished",
                                takenDown: "adminTopicEmptyTakenDown", recommend: "adminTopicEmptyRecommended",
                                all: "adminTopicEmptyAll"}[list.part])
    emptyHint: list.keyword ? Texts.translate("adminTopicEmptySearchHint") : ""
    delegate: showsRecommendations ? recommendationCard : topicCard

    Component {
        id: topicCard
        ReviewCard {
            id: card
            queue: topics
            subject: view.name
            hasLog: modelData.status !== "normal"
            onLogWanted: Layers.open("Tessellane.Console/TopicReviewSheet", {detail: topics.detailOf(modelData.id)})

            ReviewedTopicView { id: view; width: parent.width; topic: card.modelData }
        }
    }
    Component {
        id: recommendationCard
        ReviewCard {
            id: card
            queue: recommendations
            subject: view.name
            hasLog: false

            TopicRecommendationView { id: view; width: parent.width; recommendation: card.modelData }
        }
    }

    TopicReviews { id: topics; part: "review" }
    TopicRecommendations { id: recommendations; part: "recommend" }
}

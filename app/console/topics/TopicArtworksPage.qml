import QtQuick
import Tessellane.Components
import Tessellane.Console

// The works in a topic, to move them to another one or take them out.
ConsolePage {
    id: page

    property alias topicId: works.topicId
    property string topic

    title: topic || Texts.translate("adminTopicArtworks")
    list: works
    searchHint: Texts.translate("adminTopicArtworkSearchHint")
    explanation: [Texts.translate("adminTopicArtworkTotal", {count: works.total}),
                  works.keyword && Texts.translate("adminTopicArtworkMatched", {count: works.matching})]
                 .filter(Boolean).join(" · ")
    emptyIcon: "image"
    emptyText: Texts.translate(works.keyword ? "adminTopicArtworkSearchEmpty" : "adminTopicArtworkEmpty")
    columns: Math.max(1, Math.floor(width / 420))
    delegate: ReviewCard {
        id: card
        queue: works
        subject: view.name
        hasLog: false

        SortedArtworkView { id: view; width: parent.width; artwork: card.modelData }
    }

    TopicArtworks { id: works }
}

import QtQuick
import Tessellane.Components
import Tessellane.Forum

// What a TopicSearch finds.
ListPane {
    id: view

    required property TopicSearch search
    readonly property var nothing: search.keyword.trim()
        ? {icon: "search_off", title: "topicListEmptySearch", hint: "topicListEmptySearchDesc"}
        : search.onlyFollowed
        ? {icon: "favorite_border", title: "topicListEmptyFollowed", hint: "topicListEmptyFollowedDesc"}
        : {icon: "collections_bookmark", title: "topicListEmptyRecommended", hint: "topicListEmptyRecommendedDesc"}

    list: search.topics
    columns: width - 2 * margin >= 760 ? 2 : 1
    gap: 18
    masonry: true
    skeleton: TopicSkeleton { columns: view.columns; gap: view.gap; cardHeight: 150 }

    delegate: TopicCard {
        required property var modelData

        topic: modelData
    }
    emptyView: EmptyStateView {
        icon: view.nothing.icon
        title: Texts.translate(view.nothing.title)
        subtitle: Texts.translate(view.nothing.hint)
    }
}

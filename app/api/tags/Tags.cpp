/*
 * Looks up tags on the server and picks those for the home page. Each query passes through one
 * helper that drops tags with a blank name. The server's own choice for the home page comes first;
 * when it is empty or fails, a fixed list of scene words, matched against several searches, takes
 * its place.
 */
#include "Tags.h"

#include "api/address/ApiPath.h"
#include "api/client/FetchPage.h"

static QCoro::Task<QList<ArtworkTag>> fetchTags(HttpClient &client, RequestPath path, Query query)
{
    QList<ArtworkTag> tags = co_await fetchList<ArtworkTag>(client, path, query);
    tags.removeIf([](const ArtworkTag &tag) { return tag.tagName.trimmed().isEmpty(); });
    co_return tags;
}

QCoro::Task<QList<ArtworkTag>> Tags::search(int limit, QString keyword, QString sortBy)
{
    const Query query{{"keyword", unlessEmpty(keyword)}, {"limit", limit}, {"sortBy", sortBy}};
    return fetchTags(m_client, ApiPath::artworkTags, query);
}

QCoro::Task<QList<ArtworkTag>> Tags::fetchHomeTags()
{
    try {
        const auto chosen = co_await fetchTags(m_client, ApiPath::artworkTagsPreset, {{"home", 1}});
        if (!chosen.isEmpty())
            co_return chosen;
    } catch (const Failure &) { // the others will do
    }
    // Stands behind the catch block because co_await is not allowed in a handler; an empty answer
    // ends up here too.
    co_return co_await fetchScenes();
}

QCoro::Task<QList<ArtworkTag>> Tags::fetchScenes()
{
    static constexpr qsizetype most = 12;
    static const QStringList favorites{"沙滩", "雪景", "森林", "猫咪", "日落", "星空", "城堡", "海边"};
    static const QStringList scenes =
        favorites + QStringList{"乡村",   "农舍",     "农田", "兔子", "亭子", "丘陵", "乌篷船", "乌龟", "公园",
                                "公交站", "传统建筑", "伦敦", "冬夜", "余晖", "云朵", "山川",   "雪山", "夜景"};

    std::vector<QCoro::Task<QList<ArtworkTag>>> searches; // all under way at the same time
    searches.push_back(search(100, {}, "use_count"));
    for (const QString &word : favorites)
        searches.push_back(search(3, word));
    QList<ArtworkTag> found;
    // The results are taken in the order in which the searches were made, so a tag found twice
    // keeps its first entry. A failure of one search ends the whole.
    for (const auto &searching : searches) {
        for (ArtworkTag tag : co_await searching) {
            tag.tagName = tag.tagName.trimmed();
            const bool isKnown = std::ranges::find(found, tag.tagName, &ArtworkTag::tagName) != found.end();
            // Names are trimmed before they are compared, so " 雪景" and "雪景" count as one tag.
            if (tag.useCount > 0 && scenes.contains(tag.tagName) && !isKnown)
                found += tag;
        }
    }
    std::ranges::stable_sort(found, std::greater(), &ArtworkTag::useCount);
    // first() must not ask for more than there is: 5 tags give 5, and 20 give 12.
    co_return found.first(std::min(most, found.size()));
}

/*
 * Lists the works in one topic and lets moderators move or remove them. fetch() reads the pages
 * through m_kept, applies the search here and reports both counts, while send() builds its paths
 * from the topic noted in each work. Whatever may make the kept pages outdated has to forget them,
 * as a refresh, takeOut() and fetchNow() do.
 */
#include "TopicArtworks.h"

#include "api/client/FetchPage.h"
#include "console/list/FetchMatching.h"
#include "console/list/SearchedNumber.h"

static constexpr Endpoint<1> list{"/api/topic/*/artworks"};
static constexpr Endpoint<2> single{"/api/topic/manage/*/artwork/*"};
static constexpr Endpoint<2> moving{"/api/topic/manage/*/artwork/*/move"};

TopicArtworks::TopicArtworks(QObject *parent)
    : ReviewQueueOf(parent)
{
    m_filtersWhileTyping = true;
    m_entries.setPageSize(100);
    m_entries.alsoRefresh([this]() -> QCoro::Task<> {
        m_kept.forget();
        co_return;
    });
}

const QList<Decision> &TopicArtworks::decisions() const
{
    static const QList<Decision> all{
        {.name = "move",
         .label = "adminTopicArtworkMoveTo",
         .symbol = "drive_file_move",
         .done = "adminTopicArtworkMoved",
         .title = "adminTopicArtworkPickTarget",
         .dialog = "Tessellane.Console/TopicPicker"},
        {.name = "remove",
         .label = "adminRemove",
         .symbol = "delete",
         .look = DecisionLook::severe,
         .done = "adminTopicArtworkRemoved",
         .title = "adminTopicArtworkRemoveTitle",
         .hint = "adminTopicArtworkRemoveBody",
         .dialog = "Tessellane.Console/DecisionQuestion"},
    };
    return all;
}

void TopicArtworks::takeOut(const QVariant &artwork)
{
    m_kept.forget();
    // Both counts fall by one, as for a work that matched the search: 40 and 5 become 39 and 4.
    setCounts(m_total - 1, m_matching - 1);
    ReviewQueueOf::takeOut(artwork);
}

void TopicArtworks::setCounts(int total, int matching)
{
    // Both are set before the one signal that they share, so whoever hears it reads a matching
    // pair.
    m_total = total;
    m_matching = matching;
    emit counted();
}

QCoro::Task<ListPage<SortedArtwork>> TopicArtworks::fetch(int page, int pageSize)
{
    const QPointer self(this);
    // Copied because m_topicId may change, or the list be destroyed, while the answer is awaited.
    const qint64 topicId = m_topicId;
    const auto fetchPart = [=, &client = shared<HttpClient>(), kept = m_kept, path = list.of({topicId})](int number) {
        return kept.fetchOnce(number, pageSize,
                              [=, &client] { return fetchPage<SortedArtwork>(client, path, number, pageSize); });
    };
    const auto isWanted = [keyword = keyword()](const SortedArtwork &artwork) {
        const QString author = artwork.author ? artwork.author->displayName() : QString();
        return numberIn(keyword) == artwork.id
            || QString(artwork.title + '\n' + author).contains(keyword, Qt::CaseInsensitive);
    };
    ListPage<SortedArtwork> part;
    int total = 0;
    if (keyword().isEmpty()) {
        part = co_await fetchPart(page);
        // Without a total from the server, the works up to here are counted: 40 works on page 3 of
        // 100 each give 2 * 100 + 40 = 240.
        total = part.total.value_or((page - 1) * pageSize + int(part.items.size()));
    } else {
        // Lets everything through at first, so that the total is counted before the search is
        // applied. With 120 works gathered and 7 wanted, the counts are 120 and 7.
        part = co_await fetchMatching<SortedArtwork>(fetchPart, [](const SortedArtwork &) { return true; });
        total = int(part.items.size());
        part.items.removeIf([&](const SortedArtwork &artwork) { return !isWanted(artwork); });
        part.total = int(part.items.size());
    }
    // send() needs the topic in its paths.
    for (SortedArtwork &artwork : part.items)
        artwork.topicId = topicId;
    if (self)
        setCounts(total, part.total.value_or(total));
    co_return std::as_const(part);
}

QCoro::Task<std::optional<SortedArtwork>> TopicArtworks::fetchNow(SortedArtwork artwork)
{
    m_kept.forget();
    return findInQueue(artwork);
}

QCoro::Task<> TopicArtworks::send(SortedArtwork artwork, Decision decision, QVariant answer)
{
    // Both requests name the topic that the work was fetched from, even if m_topicId has changed
    // since.
    HttpClient &client = shared<HttpClient>();
    if (decision.name == "move")
        co_await client.putApi(moving.of({artwork.topicId, artwork.id}),
                               {{"target_topic_id", answer.toMap()["id"].toLongLong()}});
    else
        co_await client.deleteApi(single.of({artwork.topicId, artwork.id}));
}

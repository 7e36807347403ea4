/*
 * Shows a topic with a paged list of its works and keeps both up to date. Changes of the artworks
 * reach the list, and a refresh of the list loads the topic again too. The total of works comes
 * with each fetched page and is lowered when a listed work is removed.
 */
#include "ShownTopic.h"

#include "api/artworks/Artworks.h"
#include "api/session/AuthNotifier.h"
#include "community/comments/CommentRules.h"

void ShownTopic::classBegin()
{
    ShownRecordOf::classBegin();
    connect(&shared<AuthNotifier>(), &AuthNotifier::changed, this, &ShownTopic::changed);
    const Artworks &artworks = shared<Artworks>();
    // First, while it still stands in the list.
    connect(&artworks, &Artworks::removed, this, [this](const QVariant &id) {
        if (m_works.find(id.toLongLong()))
            --m_workTotal;
    });
    // Must stay below the connection above: Qt calls slots in the order of connecting, and once
    // the list has dropped the work, find() would miss it and the total would stay one too high.
    m_works.keepUpWith(artworks);
    connect(&m_works, &PagedList::changed, this, &ShownTopic::worksChanged);
    m_works.alsoRefresh([this]() -> QCoro::Task<> {
        load();
        co_return;
    });
}

bool ShownTopic::areCommentsOpen() const { return ::areCommentsOpen(shared<AuthNotifier>().state()); }

QCoro::Task<ListPage<TopicArtwork>> ShownTopic::fetchWorks(int page, int pageSize)
{
    const QPointer self(this);
    const ListPage<TopicArtwork> works = co_await shared<Topics>().fetchArtworks(id(), page, pageSize);
    // Without a total this becomes 0, and workCount() falls back on the loaded rows: 0 and 30 rows
    // give 30.
    if (self)
        m_workTotal = works.total.value_or(0);
    co_return works;
}

void ShownTopic::toggleLike()
{
    liking->run([this] { return shared<Topics>().toggleLike(*m_record); });
}

void ShownTopic::toggleFollow()
{
    following->run([this] { return shared<Topics>().toggleFollow(*m_record); });
}

/*
 * Pages through the user's own works and leaves out those in m_existing. Because of that filter
 * the pages of the list and those of the server drift apart, so pick keeps its own place in m_next
 * and starts over whenever page 1 is asked for.
 */
#include "PickableArtworks.h"

#include "core/tasks/RunAlone.h"

void PickableArtworks::setSearch(const QString &search)
{
    // The exchange returns the old keyword while the right side refers to the new one, so added
    // blanks alone load nothing.
    if (std::exchange(m_search.keyword, search.trimmed()) == m_search.keyword)
        return;
    emit changed();
    m_works.refreshAfterTyping(m_search.keyword);
}

void PickableArtworks::setSort(const QString &sort)
{
    if (std::exchange(m_search.sort, sort) == sort)
        return;
    emit changed();
    runAlone(m_works.load());
}

QCoro::Task<ListPage<ArtworkSummary>> PickableArtworks::pick(int page, int pageSize)
{
    const QPointer self(this);
    if (page == 1) {
        ++m_start;
        m_next = 1;
        m_passed = 0;
        m_found = 0;
    }
    // A restart during the wait raises m_start, and the older call then leaves the counters alone.
    const int start = m_start;
    QList<ArtworkSummary> picked, before;
    bool hasMore = true;
    // All works of a page may be there already, and the list would end with it.
    while (picked.isEmpty() && hasMore) {
        const auto works = co_await shared<Artworks>().fetchMyWorks(m_next, pageSize, m_search);
        if (!self || start != m_start) // nobody waits for these any more
            co_return {};
        const bool isRepeated = std::exchange(before, works.items) == works.items;
        ++m_next;
        m_passed += works.items.size();
        // With a total of 130 and pages of 60, m_passed goes 60, 120, 130 and ends the search.
        // Without a total, an empty or repeated page ends it.
        hasMore = !works.items.isEmpty() && !isRepeated && (!works.total || m_passed < *works.total);
        std::ranges::copy_if(works.items, std::back_inserter(picked),
                             [this](const ArtworkSummary &work) { return !m_existing.contains(work.id); });
    }
    m_found += int(picked.size());
    // The total stays open until the end, since the server's number would include the works left
    // out.
    co_return {picked, hasMore ? std::nullopt : std::optional(m_found)};
}

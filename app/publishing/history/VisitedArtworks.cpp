/*
 * Loads the visited works page by page, sorts each page by time, and reloads after a pause when
 * the search changes.
 */
#include "VisitedArtworks.h"

#include "api/address/ApiPath.h"
#include "api/artworks/Artworks.h"
#include "api/session/AuthNotifier.h"

void VisitedArtworks::setSearch(const QString &search)
{
    // The exchange gives back the old text, so a space typed at the end reloads nothing.
    if (std::exchange(m_search, search.trimmed()) == m_search)
        return;
    emit searchChanged();
    m_works.refreshAfterTyping(m_search, 300);
}

QCoro::Task<ListPage<ArtworkSummary>> VisitedArtworks::fetch(int page, int pageSize)
{
    if (!shared<AuthNotifier>().state().user)
        co_return {{}, 0};
    auto works = co_await shared<Artworks>().fetchProfileWorks(ApiPath::profileViews, page, pageSize, m_search);
    // Those without a time come last.
    std::ranges::stable_sort(works.items, std::greater(), &ArtworkSummary::interactedAt);
    works.total = int(works.items.size()); // the server tells no more of them
    co_return works;
}

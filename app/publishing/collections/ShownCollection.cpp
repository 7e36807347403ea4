/*
 * Shows a collection together with its works, which can be searched. The first page of works also
 * fetches the collection anew, so loading the list is enough to fill both.
 */
#include "ShownCollection.h"

#include "api/artworks/Artworks.h"
#include "core/tasks/Attempt.h"

void ShownCollection::classBegin()
{
    ShownRecordOf::classBegin();
    connect(&shared<Collections>(), &Collections::worksChanged, this, [this](qint64 collection) {
        if (collection == id())
            m_works.outdate();
    });
    // The list drops it by itself, but the collection has one less.
    connect(&shared<Artworks>(), &Artworks::removed, this, [this] { runAlone(attempt(fetchAnew())); });
}

void ShownCollection::setSearch(const QString &search)
{
    // The old text is compared with the new trimmed one, so a blank at the end does not restart
    // the list.
    if (std::exchange(m_search, search.trimmed()) == m_search)
        return;
    emit changed();
    m_works.startOver();
}

QCoro::Task<Collection> ShownCollection::fetch() { return shared<Collections>().fetchCollection(id(), reader()); }

QCoro::Task<ListPage<ArtworkSummary>> ShownCollection::fetchWorks(int page, int pageSize)
{
    // This request is already under way while the collection is fetched below, so the two do not
    // wait for each other.
    const auto works = shared<Collections>().fetchWorks(id(), reader(), page, pageSize, m_search);
    if (page == 1)
        co_await fetchAnew();
    co_return co_await works;
}

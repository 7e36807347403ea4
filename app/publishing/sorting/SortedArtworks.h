#pragma once

#include "api/artworks/ArtworkSummary.h"
#include "components/lists/PagedList.h"

#include <QSet>

/// Works for a SortableList, which are there as a whole.
class SortedArtworks : public PagedListOf<ArtworkSummary> {
public:
    using PagedListOf::PagedListOf;

    void move(int from, int to)
    {
        QVariantList items;
        for (int row = 0; row < rowCount(); ++row)
            items += at(row);
        if (std::min(from, to) < 0 || std::max(from, to) >= items.size()) // the list has changed under the pointer
            return;
        items.move(from, to);
        showAll(items);
    }

    QList<qint64> ids() const
    {
        QList<qint64> ids;
        for (int row = 0; row < rowCount(); ++row)
            ids += item(row).id;
        return ids;
    }
};

/// Fetches all pages of a list, several at a time. Takes a function that returns the task for one of them.
template <class FetchPage> QCoro::Task<QList<ArtworkSummary>> fetchAllWorks(FetchPage fetchPage)
{
    QList<ArtworkSummary> works;
    QSet<qint64> ids;
    const auto takeNew = [&](const QList<ArtworkSummary> &page) {
        const qsizetype before = works.size();
        for (const ArtworkSummary &work : page) {
            if (!ids.contains(work.id))
                works += work;
            ids += work.id;
        }
        return works.size() > before;
    };
    const ListPage<ArtworkSummary> first = co_await fetchPage(1);
    // Whatever the total says. A server that gives the same works for every page would be asked without end.
    bool goesOn = takeNew(first.items);
    // The server may give fewer than it was asked for.
    const qsizetype pageSize = std::max<qsizetype>(1, first.items.size());
    const qsizetype pages = (first.total.value_or(std::numeric_limits<int>::max()) + pageSize - 1) / pageSize;
    // As many as go to one server anyway. Without a total, each may be the last one.
    const size_t atOnce = first.total ? 6 : 1;
    for (int page = 2; page <= pages && goesOn;) {
        std::vector<QCoro::Task<ListPage<ArtworkSummary>>> loading;
        for (; page <= pages && loading.size() < atOnce; ++page)
            loading.push_back(fetchPage(page));
        for (auto &task : loading)
            goesOn = takeNew((co_await task).items) && goesOn;
    }
    co_return works;
}

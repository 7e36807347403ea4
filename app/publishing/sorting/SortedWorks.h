#pragma once

#include "api/artworks/ArtworkSummary.h"
#include "components/lists/PagedList.h"

/// Works for a SortableList, which are there as a whole.
class SortedWorks : public PagedListOf<ArtworkSummary> {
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
    constexpr size_t atOnce = 6; // as many as go to one server anyway
    const ListPage<ArtworkSummary> first = co_await fetchPage(1);
    QList<ArtworkSummary> works = first.items;
    // The server may give fewer than it was asked for.
    const qsizetype pageSize = std::max<qsizetype>(1, works.size());
    const qsizetype pages = works.isEmpty() ? 1 : (first.total.value_or(0) + pageSize - 1) / pageSize;
    // Whatever the total says. A server that gives the same works for every page would be asked without end.
    bool isOver = false;
    for (int page = 2; page <= pages && !isOver;) {
        std::vector<QCoro::Task<ListPage<ArtworkSummary>>> loading;
        for (; page <= pages && loading.size() < atOnce; ++page)
            loading.push_back(fetchPage(page));
        for (auto &task : loading) {
            const QList<ArtworkSummary> next = (co_await task).items;
            isOver = isOver || next.isEmpty() || next == first.items;
            works += next;
        }
    }
    co_return works;
}

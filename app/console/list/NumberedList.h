#pragma once

#include "console/list/ConsoleList.h"

/// A ConsoleList that shows one page at a time, which a Pager turns. Each page of the console has a NumberedListOf.
class NumberedList : public ConsoleList {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("each page has one of its own")

    /// Counted from 1.
    Q_PROPERTY(int page READ page WRITE turnTo NOTIFY turned)
    Q_PROPERTY(int pageCount READ pageCount NOTIFY turned)
    /// How many entries all pages have.
    Q_PROPERTY(int total READ total NOTIFY turned)

public:
    using ConsoleList::ConsoleList;
    static constexpr int pageSize = PagedList::usualPageSize;

    void classBegin() override
    {
        connect(this, &ConsoleList::narrowed, this, [this] { show(1, m_total); });
        ConsoleList::classBegin();
    }

    int page() const { return m_page; }
    int total() const { return m_total; }
    int pageCount() const { return (m_total + pageSize - 1) / pageSize; }
    void turnTo(int page)
    {
        show(page, m_total);
        entries()->startOver();
    }

signals:
    void turned();

protected:
    void show(int page, int total)
    {
        m_page = page;
        m_total = total;
        emit turned();
    }
    void stepBack(int total)
    {
        m_total = total;
        show(std::clamp(pageCount(), 1, m_page - 1), total);
    }

    /// Counts the loadings, as a late answer must not turn the page.
    int m_loadings = 0;

private:
    int m_page = 1;
    int m_total = 0;
};

template <class Entry, auto id = &Entry::id> class NumberedListOf : public NumberedList {
public:
    using NumberedList::NumberedList;

    void classBegin() override
    {
        NumberedList::classBegin();
        m_entries.alsoRefresh([this] { return turnToNewest(); });
    }

    PagedList *entries() override { return &m_entries; }

protected:
    /// One page of the part and keyword that are chosen.
    [[nodiscard]] virtual QCoro::Task<ListPage<Entry>> fetch(int page, int pageSize) = 0;

    PagedListOf<Entry, id> m_entries{[this] { return fetchShown(); }};

private:
    /// The first page has what somebody refreshes a list for.
    QCoro::Task<> turnToNewest()
    {
        if (page() > 1) {
            show(1, total());
            m_entries.removeItems([](const Entry &) { return true; });
        }
        co_return;
    }
    QCoro::Task<QList<Entry>> fetchShown()
    {
        const QPointer self(this);
        const int loading = ++m_loadings;
        if (takeKeyword())
            show(1, total());
        const auto isLatest = [&] { return self && loading == m_loadings; };
        ListPage<Entry> found = co_await fetch(page(), pageSize);
        while (isLatest() && found.items.isEmpty() && page() > 1) { // the list has become shorter
            stepBack(found.total.value_or(0));
            found = co_await fetch(page(), pageSize);
        }
        if (isLatest())
            show(page(), found.total.value_or((page() - 1) * pageSize + int(found.items.size())));
        co_return found.items;
    }
};

#pragma once

#include "components/lists/PagedList.h"
#include "components/pages/PageObject.h"

/// A list that follows records of the server by itself. Its class says which ones.
template <class Item, auto id = &Item::id> class FollowingList : public PagedListOf<Item, id> {
public:
    using PageLoader = typename PagedListOf<Item, id>::PageLoader;

    FollowingList(PageLoader loader, PageObject *page, int pageSize = PagedList::usualPageSize)
        : PagedListOf<Item, id>(
            [this, loader](int number, int size) {
                if (!std::exchange(m_isFollowing, true)) // the page has the shared objects only now
                    follow(m_page);
                return loader(number, size);
            },
            page, pageSize)
        , m_page(*page)
    {
    }

    /// For those with a mark of the user, such as "is_liked": what loses it leaves, and what gets it comes in.
    template <class Record> void showMarked(const QString &key, bool Record::*mark)
    {
        m_key = key;
        m_isMarked = std::mem_fn(mark);
    }

protected:
    virtual void follow(const PageObject &page) = 0;

    /// Comes before the list keeps up with these records, as it needs the items as they were.
    void followMark(const ServerRecords &records, auto recordId)
    {
        QObject::connect(
            &records, &ServerRecords::changed, this, [=, this](const QVariant &about, const QJsonObject &values) {
                if (m_isMarked && values.contains(m_key))
                    sortOut([&](const Item &item) { return item.*recordId == about; }, values[m_key].toBool());
            });
    }

private:
    void sortOut(const std::function<bool(const Item &)> &isMeant, bool hasMark)
    {
        if (!hasMark) {
            // Told for the first time, it is only a wish, which may fail. Then the item has to stay.
            this->removeItems([&](const Item &item) { return isMeant(item) && !m_isMarked(item); });
            return;
        }
        for (int row = 0; row < this->rowCount(); ++row) {
            if (isMeant(this->item(row)))
                return;
        }
        this->outdate();
    }

    const PageObject &m_page;
    bool m_isFollowing = false;
    QString m_key;
    std::function<bool(const Item &)> m_isMarked;
};

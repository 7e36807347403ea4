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
    void showMarked(const QString &key) { m_key = key; }

protected:
    virtual void follow(const PageObject &page) = 0;

    void followMark(const ServerRecords &records, auto recordId)
    {
        QObject::connect(
            &records, &ServerRecords::settled, this, [=, this](const QVariant &about, const QJsonObject &values) {
                if (!m_key.isEmpty() && values.contains(m_key))
                    sortOut([&](const Item &item) { return item.*recordId == about; }, valueIn<bool>(values, m_key));
            });
    }

private:
    void sortOut(const std::function<bool(const Item &)> &isMeant, bool hasMark)
    {
        if (!hasMark) {
            this->removeItems(isMeant);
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
};

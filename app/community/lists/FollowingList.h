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

protected:
    virtual void follow(const PageObject &page) = 0;

private:
    const PageObject &m_page;
    bool m_isFollowing = false;
};

#pragma once

#include "core/record/ListPage.h"

#include <QCoro/QCoroTask>
#include <QHash>
#include <functional>
#include <memory>

/// Pages that the server is asked for only once, so that a search among them answers with each key.
template <class Item> class KeptPages {
public:
    using Fetch = std::function<QCoro::Task<ListPage<Item>>()>;

    void forget() { m_pages = std::make_shared<Pages>(); }
    [[nodiscard]] QCoro::Task<ListPage<Item>> fetchOnce(int page, int pageSize, Fetch fetch) const
    {
        return fetchInto(m_pages, {page, pageSize}, std::move(fetch));
    }

private:
    using Place = std::pair<int, int>;
    using Pages = QHash<Place, ListPage<Item>>;

    static QCoro::Task<ListPage<Item>> fetchInto(std::shared_ptr<Pages> pages, Place place, Fetch fetch)
    {
        if (!pages->contains(place)) {
            const ListPage<Item> page = co_await fetch();
            pages->insert(place, page);
        }
        co_return pages->value(place);
    }

    std::shared_ptr<Pages> m_pages = std::make_shared<Pages>();
};

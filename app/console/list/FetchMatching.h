#pragma once

#include "core/record/ListPage.h"

#include <QCoro/QCoroTask>
#include <functional>

/// What matches a search that the server doesn't know: goes through all pages, and brings what it finds as one.
template <class Item>
QCoro::Task<ListPage<Item>> fetchMatching(std::function<QCoro::Task<ListPage<Item>>(int page)> fetch,
                                          std::function<bool(const Item &)> isWanted)
{
    ListPage<Item> found;
    QList<Item> latest;
    qsizetype passed = 0;
    for (int number = 1;; ++number) {
        const ListPage<Item> page = co_await fetch(number);
        // Some servers give the last page again and again, with addresses that are signed anew.
        if (page.items.isEmpty() || std::ranges::equal(page.items, latest, {}, &Item::id, &Item::id))
            break;
        latest = page.items;
        std::ranges::copy_if(latest, std::back_inserter(found.items), isWanted);
        passed += latest.size();
        if (page.total && passed >= *page.total)
            break;
    }
    found.total = int(found.items.size());
    co_return std::as_const(found);
}

#pragma once

#include <QCoro/QCoroTask>
#include <QList>
#include <functional>
#include <memory>
#include <vector>

/// How many requests go to the server side by side.
constexpr int mostAtOnce = 4;

template <class Item> struct SharedWork {
    QList<Item> items;
    std::function<QCoro::Task<>(Item)> work;
    std::exception_ptr failure;
};

template <class Item> QCoro::Task<> workThrough(std::shared_ptr<SharedWork<Item>> shared)
{
    while (!shared->items.isEmpty() && !shared->failure) {
        try {
            co_await shared->work(shared->items.takeFirst());
        } catch (...) {
            shared->failure = std::current_exception();
        }
    }
}

/// Calls work(item), which returns a task, for a few items at a time. After a failure no more begin, and it is thrown
/// once the others have ended.
template <class Item> QCoro::Task<> atOnce(QList<Item> items, std::function<QCoro::Task<>(Item)> work)
{
    const auto shared = std::make_shared<SharedWork<Item>>(SharedWork<Item>{items, work, nullptr});
    std::vector<QCoro::Task<>> workers;
    for (int i = 0; i < mostAtOnce; ++i)
        workers.push_back(workThrough(shared));
    for (const QCoro::Task<> &worker : workers)
        co_await worker;
    if (shared->failure)
        std::rethrow_exception(shared->failure);
}

#pragma once

#include <QCoro/QCoroFuture>
#include <QCoro/QCoroTask>
#include <QPointer>

/// For what an object does for others: once it is gone, nobody goes on who waits for the task. The program ends then,
/// and whoever waited is gone as well.
template <class Result> QCoro::Task<Result> whileThere(const QObject *object, QCoro::Task<Result> task)
{
    using Awaiter = decltype(task.operator co_await());
    struct End : Awaiter {
        void await_resume() const { } // leaves the result, or the failure, to the one who goes on
    };
    const QPointer there(object);
    co_await End{task.operator co_await()};
    if (!there)
        co_await std::suspend_always();
    co_return co_await task;
}

template <class Result> QCoro::Task<Result> whileThere(const QObject *object, QFuture<Result> result)
{
    return whileThere(object, qCoro(result).waitForFinished());
}

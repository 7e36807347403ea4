#pragma once

#include <QCoro/QCoroFuture>
#include <QPromise>
#include <QThreadPool>
#include <memory>

/// Apart from those of QThreadPool::globalInstance(), for which parallelFor and the painting of Qt wait.
inline QThreadPool &backgroundThreads()
{
    static QThreadPool threads;
    return threads;
}

/// Runs a long calculation beside the caller. Its result, or whatever it throws, arrives in the coroutine that waits.
template <class Work>
QCoro::Task<std::invoke_result_t<Work &>> inBackground(Work work, QThreadPool &threads = backgroundThreads())
{
    const auto promise = std::make_shared<QPromise<std::invoke_result_t<Work &>>>();
    const auto done = promise->future();
    threads.start([promise, work = std::move(work)]() mutable {
        promise->start();
        try {
            promise->addResult(work());
        } catch (...) {
            promise->setException(std::current_exception());
        }
        promise->finish();
    });
    co_return co_await done;
}

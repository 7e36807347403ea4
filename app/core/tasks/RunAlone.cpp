/*
 * Awaits the task in a coroutine of its own, so a std::exception ends in the log.
 */
#include "RunAlone.h"

#include <QDebug>

static QCoro::Task<> logFailure(QCoro::Task<> task)
{
    try {
        co_await task;
    } catch (const std::exception &failure) {
        qCritical("A task failed: %s", failure.what());
    }
}

void runAlone(QCoro::Task<> task) { logFailure(std::move(task)); }

#pragma once

#include "core/failure/Failure.h"

#include <QCoro/QCoroTask>

/// Tells the log which step has failed, and why: without words of anybody, files or addresses.
void logFailure(const QString &step, const Failure &failure);

/// Does a step, and logs why it fails: logged("Delete account failed:", accounts.deactivate()).
template <class Result> QCoro::Task<Result> logged(QString step, QCoro::Task<Result> task)
{
    try {
        co_return co_await task;
    } catch (const Failure &failure) {
        logFailure(step, failure);
        throw;
    }
}

template <std::invocable Work> auto logged(const QString &step, const Work &work)
{
    try {
        return work();
    } catch (const Failure &failure) {
        logFailure(step, failure);
        throw;
    }
}

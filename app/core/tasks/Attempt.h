#pragma once

#include "core/failure/Failure.h"
#include "core/tasks/RunAlone.h"

#include <QDebug>

/// For what may fail without anybody being told, such as a like that then shows its old state: runAlone(attempt(…)).
template <class Result> QCoro::Task<> attempt(QCoro::Task<Result> task)
{
    try {
        co_await task;
    } catch (const Failure &failure) {
        qInfo("Something did not come about: %s", failure.what());
    }
}

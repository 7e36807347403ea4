#pragma once

#include "core/tasks/Progress.h"

#include <atomic>
#include <memory>

/// Work in another thread, as the page sees it.
struct BackupRun {
    /// Up to 1; below 0 while there is nothing to be ended, as when the user is asked.
    std::atomic<double> done = -1;
    std::atomic_bool isCanceled = false;

    static Progress progressOf(const std::shared_ptr<BackupRun> &work)
    {
        return {[work](double fraction) { work->done = fraction; }, [work] { return work->isCanceled.load(); }};
    }
};

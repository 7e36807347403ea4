#pragma once

#include <QtConcurrent>
#include <numeric>

/// Calls work(i) for each of 0 … count - 1, on all processor cores, and waits until all are done. No two calls may
/// write to the same place; then the result never depends on the number of threads. The work must not throw.
template <class Work> void parallelFor(int count, Work work)
{
    QList<int> all(count);
    std::iota(all.begin(), all.end(), 0);
    QtConcurrent::blockingMap(all, [&work](const int &i) { work(i); });
}

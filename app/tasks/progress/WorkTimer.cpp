/*
 * Keeps the working time of a task as a sum of seconds and, while the timer runs, the moment from
 * which seconds are still to be added. Starting sets that moment, keeping books the time up to now
 * and moves it on, and stopping books the rest and clears it.
 */
#include "WorkTimer.h"

#include "store/database/Connection.h"

#include <QDateTime>

static constexpr qint64 longestPause = 2 * 60 * 1000;

void startTaskTimer(Connection &connection, const QString &taskId)
{
    const qint64 now = QDateTime::currentMSecsSinceEpoch();
    connection.execute("UPDATE bead_tasks SET timer_started_at = ?, updated_at = ? WHERE id = ?"
                       " AND timer_started_at IS NULL AND status NOT IN ('done', 'cancelled')",
                       {now, now, taskId});
}

void keepTaskTimer(Connection &connection, const QString &taskId)
{
    const qint64 now = QDateTime::currentMSecsSinceEpoch();
    // Only whole seconds are added, so the start moves on by these.
    connection.execute("UPDATE bead_tasks SET work_seconds = work_seconds + (? - timer_started_at) / 1000,"
                       " timer_started_at = ? - (? - timer_started_at) % 1000"
                       " WHERE id = ? AND timer_started_at BETWEEN ? AND ?",
                       {now, now, now, taskId, now - longestPause, now});
    // After a longer pause the start jumps to now and nothing is added, but the timer runs on.
    connection.execute("UPDATE bead_tasks SET timer_started_at = ? WHERE id = ? AND timer_started_at < ?",
                       {now, taskId, now - longestPause});
}

void stopTaskTimer(Connection &connection, const QString &taskId)
{
    const qint64 now = QDateTime::currentMSecsSinceEpoch();
    // MAX keeps a clock that was put back from taking seconds away.
    connection.execute("UPDATE bead_tasks SET work_seconds = work_seconds + MAX(0, (? - timer_started_at) / 1000),"
                       " timer_started_at = NULL, updated_at = ? WHERE id = ? AND timer_started_at IS NOT NULL",
                       {now, now, taskId});
}

void clearLostTimers(Connection &connection)
{
    // The time since these were last kept is not added.
    connection.execute("UPDATE bead_tasks SET timer_started_at = NULL WHERE timer_started_at < ?",
                       {QDateTime::currentMSecsSinceEpoch() - longestPause});
}

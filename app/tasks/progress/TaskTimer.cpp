/*
 * Counts the seconds worked on a task in its database row, as a sum and, while the timer runs, a
 * start time. Going on books the time since the last call and counts from there; resting books it
 * and clears the start. For both, a gap longer than longestWorkPause or a start in the future is
 * dropped.
 */
#include "TaskTimer.h"

#include "store/database/Connection.h"

#include <QDateTime>

void startTaskTimer(Connection &connection, const QString &taskId)
{
    const qint64 now = QDateTime::currentMSecsSinceEpoch();
    connection.execute("UPDATE bead_tasks SET timer_started_at = ?, updated_at = ? WHERE id = ?"
                       " AND timer_started_at IS NULL AND status NOT IN ('done', 'cancelled')",
                       {now, now, taskId});
}

/// Adds what has been worked since the start or the last call, but no sleep.
static void keepTaskTimer(Connection &connection, const QString &taskId)
{
    // A start 61.5 s ago adds 61 and moves to 0.5 s ago, so the half second counts next time. That
    // is within the range, so the second statement passes it by.
    const qint64 now = QDateTime::currentMSecsSinceEpoch();
    // Only whole seconds are added, so the start moves on by these.
    connection.execute("UPDATE bead_tasks SET work_seconds = work_seconds + (? - timer_started_at) / 1000,"
                       " timer_started_at = ? - (? - timer_started_at) % 1000"
                       " WHERE id = ? AND timer_started_at BETWEEN ? AND ?",
                       {now, now, now, taskId, now - longestWorkPause, now});
    // The clock of the computer may also have been put back.
    connection.execute("UPDATE bead_tasks SET timer_started_at = ? WHERE id = ?"
                       " AND timer_started_at NOT BETWEEN ? AND ?",
                       {now, taskId, now - longestWorkPause, now});
}

void stopTaskTimer(Connection &connection, const QString &taskId)
{
    const qint64 now = QDateTime::currentMSecsSinceEpoch();
    connection.execute("UPDATE bead_tasks SET work_seconds = work_seconds + MAX(0, (? - timer_started_at) / 1000),"
                       " timer_started_at = NULL, updated_at = ? WHERE id = ? AND timer_started_at IS NOT NULL",
                       {now, now, taskId});
}

void goOnWithTask(Connection &connection, const QString &taskId)
{
    keepTaskTimer(connection, taskId);
    startTaskTimer(connection, taskId);
}

void restFromTask(Connection &connection, const QString &taskId)
{
    // Stopping alone would add a whole night of sleep; after this step hardly anything is left to
    // add.
    keepTaskTimer(connection, taskId);
    stopTaskTimer(connection, taskId);
}

void clearLostTimers(Connection &connection)
{
    // No time is added, and a timer kept within the last two minutes runs on.
    const qint64 now = QDateTime::currentMSecsSinceEpoch();
    connection.execute("UPDATE bead_tasks SET timer_started_at = NULL WHERE timer_started_at NOT BETWEEN ? AND ?",
                       {now - longestWorkPause, now + longestWorkPause});
}

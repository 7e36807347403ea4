#pragma once

#include <QString>

class Connection;

// The time that the user works on a bead task. Whoever shows the task starts the timer, keeps it while it is shown, and
// stops it. All seconds are counted in the database, so that none counts twice.

/// Nothing for a task that is closed or whose timer runs.
void startTaskTimer(Connection &connection, const QString &taskId);

/// Adds what has been worked since the start or the last call, which was at most a minute ago. After a longer pause the
/// computer slept, and the time is left out.
void keepTaskTimer(Connection &connection, const QString &taskId);

/// Adds what has been worked and ends the timer, if it runs.
void stopTaskTimer(Connection &connection, const QString &taskId);

/// Ends the timers of a program that was killed, which nobody has kept for a while.
void clearLostTimers(Connection &connection);

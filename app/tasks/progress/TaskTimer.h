#pragma once

#include <QString>

class Connection;

// The time that the user works on a bead task. Whoever shows the task goes on with it, again each minute, and rests
// from it. All seconds are counted in the database, so that none counts twice.

/// In milliseconds. Somebody who goes on with a task never waits that long: then the computer slept, or the program was
/// killed.
constexpr qint64 longestWorkPause = 2 * 60 * 1000;

/// Nothing for a task that is closed or whose timer runs.
void startTaskTimer(Connection &connection, const QString &taskId);

/// Adds what has been worked and ends the timer, if it runs.
void stopTaskTimer(Connection &connection, const QString &taskId);

// For timers that somebody kept until now, or until the program was killed: no sleep is added.

void goOnWithTask(Connection &connection, const QString &taskId);
void restFromTask(Connection &connection, const QString &taskId);

/// Ends the timers of a program that was killed, which nobody has kept for a while.
void clearLostTimers(Connection &connection);

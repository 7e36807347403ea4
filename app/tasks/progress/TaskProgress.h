#pragma once

#include <QStringList>

class Connection;

// What moves bead tasks on. Each is complete or changes nothing, and throws a Failure that tells the user why.

/// Marks the beads of a colour as placed and takes them out of the stock, if the user keeps one. Nothing for a colour
/// that is completed. The active brand is the one that the user works with now: the task must be made of its beads.
/// Tells whether it changed anything, as the next one does.
bool completeTaskColor(Connection &connection, const QString &colorId, const QString &activeBrandKey);
/// Gives back the beads that were taken. Nothing for a colour that is not completed.
bool undoTaskColor(Connection &connection, const QString &colorId);

// Those of these tasks that are open, or cancelled, and no others.

void finishTasks(Connection &connection, const QStringList &ids);
void cancelTasks(Connection &connection, const QStringList &ids);
void restoreTasks(Connection &connection, const QStringList &ids);

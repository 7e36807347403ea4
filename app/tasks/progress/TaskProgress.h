#pragma once

#include "beads/systems/BeadBrand.h"

#include <QStringList>

class Connection;

// What moves bead tasks on. Each is complete or changes nothing, and throws a Failure that tells the user why.

/// Whether the user counts the beads of a brand. Whoever never did, has set all of them back to 0, or has deleted his
/// own colour system, is asked for none.
bool keepsStock(Connection &connection, const QString &brandKey);

/// Marks the beads of a colour as placed and takes them out of the stock, if the user keeps one. Nothing for a colour
/// that is completed. The active brand is the one that the user works with now: a stock must be of its beads.
/// Tells whether it changed anything, as the next one does.
bool completeTaskColor(Connection &connection, const QString &colorId, const QString &activeBrandKey);
/// Gives back the beads that were taken. Nothing for a colour that is not completed.
bool undoTaskColor(Connection &connection, const QString &colorId);

/// For a task that was made before it had a brand.
void chooseTaskBrand(Connection &connection, const QString &id, const BeadBrand &brand);

/// Refuses as long as a colour is not completed. Nothing for a task that has ended.
void finishTask(Connection &connection, const QString &id);

// Those of these tasks that are open, or cancelled, and no others.

void cancelTasks(Connection &connection, const QStringList &ids);
void restoreTasks(Connection &connection, const QStringList &ids);

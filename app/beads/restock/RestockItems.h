#pragma once

#include "beads/restock/RestockItem.h"
#include "store/database/Connection.h"

// The user's shopping list, see RestockList.

/// By brand and code.
QList<RestockItem> restockItems(Connection &connection);

/// Adds packs. Those of a colour that is listed already join its line, which keeps the size of its packs.
void addRestockItems(Connection &connection, const QList<RestockItem> &items);
/// Adds packs to a line, or takes some away if negative; one stays.
void addRestockPacks(Connection &connection, qint64 id, int packs);
/// What is not above 0 becomes one pack, or one of the usual size.
void changeRestockPacks(Connection &connection, qint64 id, int packs, int packSize);

void removeRestockItem(Connection &connection, qint64 id);
/// For beads of a brand that have come into the stock, by their codes: takes as many packs off the list, and answers
/// them. Packs that are still to come get a new line.
QList<RestockItem> takeBoughtPacks(Connection &connection, const QString &brandKey, const QMap<QString, qint64> &beads);
void clearRestockItems(Connection &connection);

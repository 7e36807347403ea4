#pragma once

#include "beads/stock/BeadItem.h"
#include "store/database/Connection.h"

// The user's stock of beads: co_await database.run(beadItems, brandKey).

/// Those of a brand that are not deleted, in their order.
QList<BeadItem> beadItems(Connection &connection, const QString &brandKey);
std::optional<BeadItem> beadItem(Connection &connection, const QString &brandKey, const QString &code);

/// Gives each colour of a brand its place in the stock. One that has a place keeps its beads, but looks as told now.
void addBeadItems(Connection &connection, const QList<BeadItem> &items);

/// Changes the stored quantity, which may have moved on meanwhile, and notes the change in the ledger.
void changeBeadStock(Connection &connection, qint64 itemId, StockChange change);

/// What the user wants to remember of a colour. The threshold is that of BeadItem.
void changeBeadSettings(Connection &connection, qint64 itemId, int warnThreshold, const QString &note);

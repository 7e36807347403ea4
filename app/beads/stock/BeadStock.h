#pragma once

#include "beads/stock/BeadItem.h"
#include "core/sharing/SharedObjects.h"
#include "store/database/StoredSubject.h"

/// The beads that the user has, and every change of their number: co_await stock.read(beadItems, brandKey).
class BeadStock : public StoredSubject {
    Q_OBJECT
    QML_ANONYMOUS

public:
    explicit BeadStock(Database &database, QObject *parent = nullptr)
        : StoredSubject(database, {"bead_items", "bead_stock_logs"}, parent)
    {
    }
};

/// Those of a brand that are not deleted, in their order.
QList<BeadItem> beadItems(Connection &connection, const QString &brandKey);
/// False for a colour system that the user has deleted. Its beads may still be there, but only for the ledger.
bool hasBrand(Connection &connection, const QString &brandKey);
/// The key of the brand that the user has beads of: this one if he can, else the one he has most of. Without any beads
/// it is this one.
QString brandInStock(Connection &connection, const QString &preferredKey);

/// The id that a colour has now, or 0: after a backup was restored, its old one may be that of another colour.
qint64 presentBeadId(Connection &connection, const BeadItem &bead);

/// Gives each colour of a brand its place in the stock. One that has a place keeps its beads, but looks as told now.
void addBeadItems(Connection &connection, const QList<BeadItem> &items);

/// Changes the stored quantity, which may have moved on meanwhile, and notes the change in the ledger.
void changeBeadStock(Connection &connection, qint64 itemId, StockChange change);

/// What the user wants to remember of a colour. The threshold is that of BeadItem.
void changeBeadSettings(Connection &connection, const BeadItem &bead, int warnThreshold, const QString &note);

/*
 * Holds the queries and changes of the bead stock as free functions that work on a connection they
 * are given. Adding beads compares them with the stored rows and writes only the differences. A
 * change of quantity and its ledger entry share one transaction. Functions that take a bead find
 * its row by brand and code, while changeBeadStock takes the id of the row.
 */
#include "BeadStock.h"

#include "beads/systems/BeadBrand.h"
#include "store/database/DatabaseError.h"

QList<BeadItem> beadItems(Connection &connection, const QString &brandKey)
{
    return connection.list<BeadItem>(
        "SELECT * FROM bead_items WHERE is_deleted = 0 AND group_key = ? ORDER BY sort, code", {brandKey});
}

bool hasBrand(Connection &connection, const QString &brandKey)
{
    // A maker's key has no custom id and passes without a query. Only a key such as "custom:7" is
    // looked up, by its id 7.
    const auto ownId = customIdOf(brandKey);
    return !ownId || connection.value("SELECT 1 FROM color_systems WHERE id = ?", {*ownId}).isValid();
}

QString brandInStock(Connection &connection, const QString &preferredKey)
{
    // The comparison in ORDER BY is 1 for the preferred brand and 0 for others, so it comes first
    // even with 3 beads against 500. Without any beads it is already dropped by the WHERE, and the
    // largest sum decides.
    const QVariant key = connection.value("SELECT group_key FROM bead_items WHERE is_deleted = 0 AND quantity > 0"
                                          " GROUP BY group_key ORDER BY group_key = ? DESC, sum(quantity) DESC",
                                          {preferredKey});
    return key.isValid() ? key.toString() : preferredKey;
}

qint64 presentBeadId(Connection &connection, const BeadItem &bead)
{
    // Without a matching row the value is invalid, which toLongLong turns into 0.
    return connection.value("SELECT id FROM bead_items WHERE group_key = ? AND code = ?", {bead.groupKey, bead.code})
        .toLongLong();
}

static QHash<QString, BeadItem> storedBeads(Connection &connection, const QString &brandKey)
{
    QHash<QString, BeadItem> beads;
    // Deleted rows are read as well, so that addBeadItems finds them and does not add a second row
    // for the same colour.
    for (const BeadItem &bead : connection.list<BeadItem>("SELECT * FROM bead_items WHERE group_key = ?", {brandKey}))
        beads.insert(bead.code, bead);
    return beads;
}

void addBeadItems(Connection &connection, const QList<BeadItem> &items)
{
    // What a colour system determines about a bead. Quantity, threshold and note belong to the
    // user, so a difference in them must not cause an update.
    const auto lookOf = [](const BeadItem &bead) {
        return std::tuple(bead.groupName, bead.hex, bead.series, bead.sort);
    };
    connection.transaction([&] {
        // Mostly all are there as they should be, and looking is much quicker than writing.
        QHash<QString, QHash<QString, BeadItem>> brands;
        // The first of several items with the same brand and code wins. The rows read below are
        // not refreshed after an insert, so without this set a repeated new colour would be added
        // twice.
        QSet<std::pair<QString, QString>> known;
        for (const BeadItem &item : items) {
            const std::pair place(item.groupKey, item.code);
            if (known.contains(place))
                continue;
            known += place;
            // The rows of a brand are read once, when its first item comes up, instead of once for
            // each item.
            if (!brands.contains(item.groupKey))
                brands.insert(item.groupKey, storedBeads(connection, item.groupKey));
            const QHash<QString, BeadItem> &stored = brands[item.groupKey];
            const auto bead = stored.constFind(item.code);
            if (bead == stored.cend())
                connection.add("bead_items", item);
            else if (lookOf(*bead) != lookOf(item))
                connection.execute("UPDATE bead_items SET (group_name, hex, series, sort) = (?, ?, ?, ?) WHERE id = ?",
                                   {item.groupName, item.hex, item.series, item.sort, *bead->id});
        }
    });
}

void changeBeadStock(Connection &connection, qint64 itemId, StockChange change)
{
    connection.transaction([&] {
        const QVariant code = connection.value("SELECT code FROM bead_items WHERE id = ?", {itemId});
        if (!code.isValid())
            throw DatabaseError("no bead item " + QString::number(itemId));
        // The change is a copy, so filling in the bead, its code and the time does not touch the
        // caller's reason.
        change.beadId = itemId;
        change.beadCode = code.toString();
        change.createTime = QDateTime::currentDateTime();
        // Held between 0 and mostBeads, while the ledger entry keeps the change as given. A caller
        // that must not lose the difference has to check first, as bookStock does.
        connection.execute("UPDATE bead_items SET quantity = MAX(0, MIN(?, quantity + ?)), update_time = ?"
                           " WHERE id = ?",
                           {BeadItem::mostBeads, change.change, change.createTime.toSecsSinceEpoch(), itemId});
        connection.add("bead_stock_logs", change);
    });
}

void changeBeadSettings(Connection &connection, const BeadItem &bead, int warnThreshold, const QString &note)
{
    // The id is looked up anew instead of taken from the bead.
    connection.update("bead_items",
                      {{"warn_threshold", warnThreshold},
                       {"note", note.trimmed()},
                       {"update_time", QDateTime::currentSecsSinceEpoch()}},
                      "id = ?", {presentBeadId(connection, bead)});
}

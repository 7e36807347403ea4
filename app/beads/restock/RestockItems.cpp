/*
 * Keeps the shopping list in the restock_items table. Reads go through listed and writes of lines
 * through store, and both bring pack sizes and counts into range. Changes that read a line before
 * writing it run in a transaction.
 */
#include "RestockItems.h"

#include "beads/stock/BeadItem.h"
#include "patterns/colors/ColorUsage.h"

static const QString table = QStringLiteral("restock_items");

// Mends values while reading: a pack size of 0 or less becomes 1000, and packs are at least 1.
// takeBoughtPacks can therefore divide by the pack size. The condition is joined to the SQL as it
// is, so values belong in the bound list.
static QList<RestockItem> listed(Connection &connection, const QString &which, const QVariantList &values = {})
{
    return connection.list<RestockItem>("SELECT id, brand_key, brand_name, code, hex,"
                                        " IIF(pack_size > 0, pack_size, 1000) AS pack_size, MAX(1, packs) AS packs"
                                        " FROM restock_items "
                                            + which,
                                        values);
}

/// A new line, or what has changed of one.
static void store(Connection &connection, RestockItem item)
{
    if (item.packSize < 1)
        item.packSize = RestockItem::usualPackSize;
    // No more than a stock can take.
    item.packs = std::clamp<qint64>(item.packs, 1, std::max(1, BeadItem::mostBeads / item.packSize));
    QVariantMap row = writeRow(item);
    row["quantity"] = item.packs * item.packSize;
    row["update_time"] = QDateTime::currentSecsSinceEpoch();
    if (item.id)
        connection.update(table, row, "id = ?", {*item.id});
    else
        connection.add(table, row);
}

// The inner query finds custom keys without a system: 'custom:7' is hidden when color_systems has
// no id 7. The rows themselves stay.
QList<RestockItem> restockItems(Connection &connection)
{
    // Earlier versions left those of deleted colour systems there, and backups may bring them back.
    return listed(connection,
                  "WHERE brand_key NOT IN (SELECT brand_key FROM restock_items WHERE brand_key LIKE 'custom:%'"
                  " EXCEPT SELECT 'custom:' || id FROM color_systems) ORDER BY brand_key, code");
}

void addRestockItems(Connection &connection, const QList<RestockItem> &items)
{
    connection.transaction([&] {
        for (RestockItem item : items) {
            // The code is stored and looked up in this form, so other spellings of it meet the
            // same line.
            item.code = normalizeColorKey(item.code);
            if (item.code.isEmpty() || item.packs < 1)
                continue;
            const auto lines = listed(connection, "WHERE brand_key = ? AND code = ?", {item.brandKey, item.code});
            for (const RestockItem &line : lines) {
                // Taking the id turns the addition into an update. Packs add up, 2 and 3 making 5,
                // while the stored pack size wins over the new one.
                item.id = line.id;
                item.packs += line.packs;
                item.packSize = line.packSize;
                if (item.hex.isEmpty())
                    item.hex = line.hex;
                if (item.brandName.isEmpty())
                    item.brandName = line.brandName;
            }
            store(connection, item);
        }
    });
}

void addRestockPacks(Connection &connection, qint64 id, int packs)
{
    connection.transaction([&] {
        // An unknown id yields no line, and nothing happens.
        for (RestockItem line : listed(connection, "WHERE id = ?", {id})) {
            line.packs += packs;
            store(connection, line);
        }
    });
}

void changeRestockPacks(Connection &connection, qint64 id, int packs, int packSize)
{
    connection.transaction([&] {
        for (RestockItem line : listed(connection, "WHERE id = ?", {id})) {
            line.packs = packs;
            line.packSize = packSize;
            store(connection, line);
        }
    });
}

void removeRestockItem(Connection &connection, qint64 id)
{
    connection.execute("DELETE FROM restock_items WHERE id = ?", {id});
}

QList<RestockItem> takeBoughtPacks(Connection &connection, const QString &brandKey, const QMap<QString, qint64> &beads)
{
    return connection.transaction([&] {
        QList<RestockItem> bought;
        for (const auto &[code, count] : beads.asKeyValueRange()) {
            const QVariantList place{brandKey, normalizeColorKey(code)};
            for (RestockItem line : listed(connection, "WHERE brand_key = ? AND code = ?", place)) {
                // The line goes first, or addRestockItems would merge the rest into it and count
                // packs twice.
                removeRestockItem(connection, *line.id);
                line.id.reset();
                const qint64 packs = line.packs;
                // Hardly any pack holds exactly what stands on it.
                line.packs = std::clamp<qint64>(std::llround(double(count) / line.packSize), 1, packs);
                bought += line;
                line.packs = packs - line.packs;
                // A rest of 0 packs is skipped there, so a line bought completely stays deleted.
                addRestockItems(connection, {line});
            }
        }
        return bought;
    });
}

void clearRestockItems(Connection &connection) { connection.execute("DELETE FROM restock_items"); }

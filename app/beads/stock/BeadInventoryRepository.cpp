/*
 * Reads and writes the rows of bead_items through tasks that the database object runs. Reading
 * turns each row into a BeadItem and leaves out rows marked as deleted. Both writing methods use a
 * transaction, so a list of new beads, or a quantity and its ledger entry, is stored as a whole or
 * not at all.
 */
#include "BeadInventoryRepository.h"

#include "store/database/Database.h"
#include "store/database/DatabaseError.h"

static BeadItem readBeadItem(const Row &row)
{
    // Columns are fetched by name, so their order in the table does not matter. QVariant turns a
    // NULL into an empty text or 0 here.
    BeadItem item;
    item.id = row["id"].toLongLong();
    item.groupKey = row["group_key"].toString();
    item.groupName = row["group_name"].toString();
    item.code = row["code"].toString();
    item.name = row["name"].toString();
    item.hex = row["hex"].toString();
    item.series = row["series"].toString();
    item.quantity = row["quantity"].toInt();
    item.warnThreshold = row["warn_threshold"].toInt();
    item.note = row["note"].toString();
    item.sort = row["sort"].toInt();
    item.isDeleted = row["is_deleted"].toInt() == 1;
    item.createTime = row["create_time"].toLongLong();
    item.updateTime = row["update_time"].toLongLong();
    return item;
}

QCoro::Task<QList<BeadItem>> BeadInventoryRepository::listBeadItems(QString brandKey)
{
    // The job captures nothing and gets the key as an argument, so it holds no reference to a
    // local of this call.
    return m_database.run(
        [](Connection &connection, const QString &brandKey) {
            return connection.list(
                "SELECT * FROM bead_items WHERE is_deleted = 0 AND group_key = ? ORDER BY sort ASC, code ASC",
                {brandKey}, readBeadItem);
        },
        brandKey);
}

QCoro::Task<std::optional<BeadItem>> BeadInventoryRepository::findBeadItem(QString brandKey, QString code)
{
    // The code must match as it is stored. Other spellings such as a1 for A01 are the business of
    // BeadCodes.
    return m_database.run(
        [](Connection &connection, const QString &brandKey, const QString &code) {
            return connection.first(
                "SELECT * FROM bead_items WHERE group_key = ? AND code = ? AND is_deleted = 0 LIMIT 1",
                {brandKey, code}, readBeadItem);
        },
        brandKey, code);
}

QCoro::Task<> BeadInventoryRepository::insertBeadItems(QList<BeadItem> items)
{
    return m_database.transaction(
        [](Connection &connection, const QList<BeadItem> &items) {
            for (const BeadItem &item : items) {
                // OR IGNORE skips a row that would break a uniqueness rule of the table, and the
                // loop goes on with the next one. The quantity and the note of the row that is
                // there stay untouched.
                connection.execute("INSERT OR IGNORE INTO bead_items (group_key, group_name, code, name, hex, series, "
                                   "quantity, warn_threshold, note, sort, is_deleted, create_time, update_time) "
                                   "VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?)",
                                   {item.groupKey, item.groupName, item.code, item.name, item.hex, item.series,
                                    item.quantity, item.warnThreshold, item.note, item.sort, int(item.isDeleted),
                                    item.createTime, item.updateTime});
            }
        },
        items);
}

QCoro::Task<> BeadInventoryRepository::changeBeadStock(qint64 itemId, StockChange change)
{
    return m_database.transaction(
        [](Connection &connection, qint64 itemId, const StockChange &change) {
            // An unknown id has to fail here: the UPDATE would simply match no row, and the ledger
            // would get an entry for a bead that does not exist. The code is also needed for that
            // entry.
            const QVariant code = connection.value("SELECT code FROM bead_items WHERE id = ?", {itemId});
            if (!code.isValid())
                throw DatabaseError("no bead item " + QString::number(itemId));
            const qint64 now = QDateTime::currentSecsSinceEpoch();
            // The sum is made in SQL from the quantity in the row, not from one that the caller
            // read earlier. It is held between 0 and mostBeads: 5 beads and a change of -12 give
            // 0.
            connection.execute("UPDATE bead_items SET quantity = MAX(0, MIN(?, quantity + ?)), update_time = ? "
                               "WHERE id = ?",
                               {BeadItem::mostBeads, change.change, now, itemId});
            // Takes the change as it was asked for, not the part that the limits above let
            // through, and the same time as the row of the bead.
            connection.execute(
                "INSERT INTO bead_stock_logs (bead_id, bead_code, change, type, remark, ref_type, "
                "ref_id, create_time) VALUES (?, ?, ?, ?, ?, ?, ?, ?)",
                {itemId, code, change.change, change.type, change.remark, change.refType, change.refId, now});
        },
        itemId, change);
}

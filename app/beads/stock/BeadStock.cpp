#include "BeadStock.h"

#include "store/database/DatabaseError.h"

QList<BeadItem> beadItems(Connection &connection, const QString &brandKey)
{
    return connection.list<BeadItem>(
        "SELECT * FROM bead_items WHERE is_deleted = 0 AND group_key = ? ORDER BY sort, code", {brandKey});
}

std::optional<BeadItem> beadItem(Connection &connection, const QString &brandKey, const QString &code)
{
    return connection.first<BeadItem>("SELECT * FROM bead_items WHERE group_key = ? AND code = ? AND is_deleted = 0",
                                      {brandKey, code});
}

void addBeadItems(Connection &connection, const QList<BeadItem> &items)
{
    connection.transaction([&] {
        for (const BeadItem &item : items)
            connection.add("bead_items", item);
    });
}

void changeBeadStock(Connection &connection, qint64 itemId, StockChange change)
{
    connection.transaction([&] {
        const QVariant code = connection.value("SELECT code FROM bead_items WHERE id = ?", {itemId});
        if (!code.isValid())
            throw DatabaseError("no bead item " + QString::number(itemId));
        change.beadId = itemId;
        change.beadCode = code.toString();
        change.createTime = QDateTime::currentDateTime();
        connection.execute("UPDATE bead_items SET quantity = MAX(0, MIN(?, quantity + ?)), update_time = ?"
                           " WHERE id = ?",
                           {BeadItem::mostBeads, change.change, change.createTime.toSecsSinceEpoch(), itemId});
        connection.add("bead_stock_logs", change);
    });
}

/*
 * Reads the log of stock changes from the database in three ways: summed up for each colour, page
 * by page, and for a single bead. The entries come newest first, with the id deciding between
 * equal times.
 */
#include "StockLedger.h"

#include "beads/stock/BeadStock.h"

// Changes that take beads out are negative, so they are turned round, and undone crafts are
// subtracted: -30 and then +10 back make 20 consumed. Logs whose bead is no longer in bead_items
// still count: they take their code from the log and get the id 0, so those with the same code are
// added together.
QList<BeadMovement> beadMovements(Connection &connection)
{
    // The sums come out of an index alone, which lacks the codes.
    return connection.list<BeadMovement>(R"(
        WITH sums AS (
            SELECT bead_id,
                SUM(CASE WHEN type IN ('out', 'craft_out') AND change < 0 THEN -change
                    WHEN type = 'craft_undo' AND change > 0 THEN -change ELSE 0 END) AS consumed,
                SUM(IIF(type = 'in' AND change > 0, change, 0)) AS restocked
            FROM bead_stock_logs GROUP BY bead_id),
        colors AS (
            SELECT IFNULL(id, 0) AS bead_id, IFNULL(group_key, '') AS group_key,
                IFNULL(group_name, '') AS brand, IFNULL(name, '') AS name, IFNULL(hex, '') AS hex,
                IFNULL(quantity, 0) AS quantity, consumed, restocked,
                IFNULL(code, (SELECT bead_code FROM bead_stock_logs WHERE bead_id = sums.bead_id LIMIT 1)) AS code
            FROM sums LEFT JOIN bead_items ON id = bead_id)
        SELECT bead_id || ' ' || code AS id, bead_id, group_key, brand, code, name, hex, quantity,
            SUM(consumed) AS consumed, SUM(restocked) AS restocked
        FROM colors GROUP BY bead_id, code ORDER BY consumed DESC, code, group_key)");
}

// Pages count from 1, so page 3 of 100 entries skips 200. The total covers the whole log.
ListPage<StockLogEntry> stockLog(Connection &connection, int page, int pageSize)
{
    return {connection.list<StockLogEntry>("SELECT *, (SELECT group_name FROM bead_items WHERE id = bead_id) AS brand"
                                           " FROM bead_stock_logs ORDER BY create_time DESC, id DESC LIMIT ? OFFSET ?",
                                           {pageSize, (page - 1) * pageSize}),
            connection.value("SELECT COUNT(*) FROM bead_stock_logs").toInt()};
}

QList<StockLogEntry> beadLog(Connection &connection, const BeadItem &bead)
{
    return connection.list<StockLogEntry>(
        "SELECT *, '' AS brand FROM bead_stock_logs WHERE bead_id = ? ORDER BY create_time DESC, id DESC",
        {presentBeadId(connection, bead)});
}

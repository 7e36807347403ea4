#pragma once

#include "beads/stock/BeadItem.h"
#include "core/record/ListPage.h"
#include "store/database/Connection.h"

/// What the ledger tells of the beads of one colour.
struct BeadMovement {
    Q_GADGET
    /// Tells it from all others, also those of beads that the stock does not know.
    FIELD(QString, id)
    /// 0 for beads that the stock does not know.
    FIELD(qint64, beadId)
    FIELD(QString, groupKey)
    FIELD(QString, brand)
    FIELD(QString, code)
    FIELD(QString, name)
    FIELD(QString, hex)
    /// How many there are now.
    FIELD(int, quantity)
    /// Below 0 when more came back from bead tasks than was ever used, which nobody wants to read.
    FIELD(qint64, consumed)
    FIELD(qint64, restocked)

    bool operator==(const BeadMovement &) const = default;
};

/// One change of the stock.
struct StockLogEntry {
    Q_GADGET
    FIELD(qint64, id)
    /// Empty for beads that the stock does not know, and where only one colour is asked for.
    FIELD(QString, brand)
    FIELD(QString, beadCode)
    FIELD(qint64, change)
    FIELD(QString, type)
    FIELD(QString, remark)
    FIELD(QDateTime, createTime)

    bool operator==(const StockLogEntry &) const = default;
};

// The last change comes first. Pages are counted from 1.

ListPage<StockLogEntry> stockLog(Connection &connection, int page, int pageSize);
QList<StockLogEntry> beadLog(Connection &connection, const BeadItem &bead);

/// Of all colours whose stock ever changed, those that were used most first.
QList<BeadMovement> beadMovements(Connection &connection);

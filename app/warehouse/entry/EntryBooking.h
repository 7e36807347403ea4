#pragma once

#include "beads/files/StockList.h"
#include "beads/restock/RestockItem.h"
#include "beads/stock/BeadCodes.h"
#include "store/database/Connection.h"

/// Every colour of a set gets the same number of beads.
struct SetOfBeads {
    QStringList codes;
    int beads = 0;
    /// Whether nothing is left of all other colours.
    bool clearsOthers = false;
    // What the ledger tells of both.
    QString remark;
    QString clearingRemark;
};

/// What the user wants to come into the stock, or to leave it.
struct StockOrder {
    QString brandKey;
    bool isStockIn = true;
    /// Their codes as the user wrote them.
    QList<StockLine> lines;
    QString note;
    std::optional<SetOfBeads> set;
    /// What of the shopping list has come. It must still stand there, or another window has booked it. What is booked
    /// leaves it.
    QList<RestockItem> bought{};
};

/// Codes in one line, but no more of them than anybody reads.
QString textOf(const QStringList &codes);

/// Lines that were looked up among the colours of a brand.
struct FoundLines {
    /// The beads of each colour, by the codes of the brand.
    QMap<QString, qint64> beads;
    /// Sorted.
    QStringList unknownCodes;
    /// The packs that have left the shopping list for it.
    QList<RestockItem> boughtPacks{};

    qint64 beadCount() const;
    QString unknownText() const { return textOf(unknownCodes); }
};
FoundLines findLines(const BeadCodes &codes, const QList<StockLine> &lines);

/// Books a whole order or nothing: first the set, then the lines, so that a colour of both ends with the beads of both.
/// Lines that the brand does not have are left out. Throws TooFewBeads like bookStock, and a Failure when the brand has
/// none of the colours, or when they are booked already.
FoundLines bookOrder(Connection &connection, const StockOrder &order);

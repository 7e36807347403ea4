#pragma once

#include "beads/files/ListParts.h"
#include "beads/files/Table.h"

/// So many beads of a colour, as somebody wrote them down.
struct StockLine {
    QString code;
    /// 0 when the list doesn't tell it clearly.
    qint64 quantity = 0;

    bool operator==(const StockLine &) const = default;
};

/// One of several numbers that stand with the codes of a list.
struct NumberPlace {
    int place = 0;
    /// What the list calls it.
    QString title;
    /// How many beads the first numbers there come to, to tell it from the others.
    QString examples;
};

struct StockList {
    /// A code that comes several times gets the sum.
    QList<StockLine> lines;
    /// The numbers of which one may count the beads, when only the user can tell.
    QList<NumberPlace> places;
};

/// The beads that a table or text lists, which may be a shop's order, a spreadsheet or a chat. Whatever is not clear is
/// left open: no colour ever gets the number of another. `place` is the answer to what was asked before.
StockList stockListIn(const Table &table, const ListParts &parts, std::optional<int> place = {});

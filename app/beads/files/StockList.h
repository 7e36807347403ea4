#pragma once

#include "beads/files/Table.h"

/// So many beads of a colour, as somebody wrote them down.
struct StockLine {
    /// In capitals.
    QString code;
    qint64 quantity = 0;

    bool operator==(const StockLine &) const = default;
};

/// The pairs of a code and a number in a text like "A01 22, b03×1,200". A code that comes several times gets the sum.
QList<StockLine> stockLinesIn(const QString &text);

/// The pairs in the rows of a table, where a name, a colour or empty cells may stand between code and number.
QList<StockLine> stockLinesIn(const Table &table);

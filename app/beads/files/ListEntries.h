#pragma once

#include "beads/files/ListParts.h"
#include "beads/files/Table.h"

/// A code in a list, with the numbers that may count its beads.
struct ListEntry {
    QString code;
    /// Where its cell stands in the row.
    int column = 0;
    QList<ListPart> numbers;
};

struct ListEntries {
    QList<ListEntry> entries;
    /// Whether codes and numbers have columns of their own.
    bool isTable = false;
};

/// Finds out which codes and numbers of a table or text belong together. Where nobody could tell, a code has no number.
ListEntries listEntriesIn(const Table &table, const ListParts &parts);

#pragma once

#include <QString>

// What the title of a column tells of the numbers below it, in any of the program's languages.

/// Whether they count something, be it beads or bags.
bool isQuantity(const QString &title);
/// Whether they surely count beads.
bool countsBeads(const QString &title);
/// Whether they are prices, dates or weights.
bool countsNoBeads(const QString &title);

#pragma once

#include "beads/stock/BeadItem.h"

/// How many beads of a colour a pattern takes.
struct NeededColor {
    Q_GADGET
    FIELD(QString, code)
    FIELD_FROM("color hex", QString, color, "#000000")
    FIELD(int, count)

    bool operator==(const NeededColor &) const = default;
};

/// How the stock stands to one colour. What is a colour without a code cannot be compared.
ENUMERATION(ComparedStatus, enough, insufficient, notInSystem, notComparable)

struct ComparedColor {
    Q_GADGET
    /// By normalizeColorKey.
    FIELD(QString, code)
    FIELD(QString, color)
    FIELD(int, required)
    FIELD(qint64, stock)
    FIELD(qint64, missing)
    FIELD(ComparedStatus, status)

    bool operator==(const ComparedColor &) const = default;
};

/// Those of which most beads are missing come first.
QList<ComparedColor> compareWithStock(const QList<NeededColor> &colors, const QList<BeadItem> &stock);

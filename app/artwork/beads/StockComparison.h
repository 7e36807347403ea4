#pragma once

#include "api/artworks/Artwork.h"
#include "beads/stock/BeadItem.h"

/// How the stock stands to one colour. What is a colour without a code cannot be compared.
ENUMERATION(ComparedStatus, enough, insufficient, notInSystem, notComparable)

struct ComparedColor {
    Q_GADGET
    /// By normalizeColorKey.
    FIELD(QString, code)
    FIELD(QString, color)
    FIELD(qint64, required)
    FIELD(qint64, stock)
    FIELD(qint64, missing)
    FIELD(ComparedStatus, status)

    bool operator==(const ComparedColor &) const = default;
};

/// Each code once, and those of which most beads are missing first. Brands share codes, but not their colours: when
/// most beads with the codes of the work look plainly different, none of its colours is in the system.
QList<ComparedColor> compareWithStock(const QList<ArtworkColor> &colors, const QList<BeadItem> &stock);

#pragma once

#include "beads/restock/RestockItem.h"

/// Beads that a pattern or a task needs and the stock lacks.
struct MissingBeads {
    QString brandKey;
    QString brandName;
    QString code;
    QString hex;
    qint64 count = 0;
};

/// Packs that the user may put on the shopping list.
struct RestockCandidate {
    Q_GADGET
    /// With the packs that cover what is missing, or none for a colour that is listed already.
    FIELD(RestockItem, item)
    FIELD(qint64, listedPacks)
    FIELD(qint64, missingBeads)
};

/// In packs of the size that the user buys of each brand, as the list tells. What is not missing is left out.
QList<RestockCandidate> restockCandidates(const QList<RestockItem> &list, const QList<MissingBeads> &missing);

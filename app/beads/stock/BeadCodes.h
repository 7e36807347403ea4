#pragma once

#include "beads/stock/BeadItem.h"

#include <QHash>

/// Finds the beads of a brand by their codes as people write them: "a01" means A01, unless the brand has both.
class BeadCodes {
public:
    explicit BeadCodes(const QList<BeadItem> &beads);

    /// Nothing for a code that the brand does not have.
    std::optional<BeadItem> find(const QString &code) const;

private:
    QHash<QString, BeadItem> m_beads;
};

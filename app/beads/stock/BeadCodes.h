#pragma once

#include "beads/stock/BeadItem.h"

#include <QHash>

/// A code as people say it: A1 for A01.
QString shortCode(const QString &code);

/// Whether a search for the text finds the code: "a1" finds A01 and BA1.
bool findsCode(const QString &text, const QString &code);

/// Finds the beads of a brand by their codes as people write them: "a01" and "a1" mean A01, unless the brand has both.
class BeadCodes {
public:
    explicit BeadCodes(const QList<BeadItem> &beads);

    /// Nothing for a code that the brand does not have.
    std::optional<BeadItem> find(const QString &code) const;
    /// Whether a code begins so, which somebody may still be typing.
    bool hasStart(const QString &start) const;

private:
    QHash<QString, BeadItem> m_beads;
    /// By their short codes, as far as these mean one bead.
    QHash<QString, std::optional<BeadItem>> m_shortCodes;
};

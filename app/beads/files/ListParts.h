#pragma once

#include "patterns/colors/PixelColor.h"

#include <QRegularExpression>

/// A piece of what somebody has written down about beads.
struct ListPart {
    enum Kind {
        words,
        code,
        number,
        otherNumber, ///< of packs, or half a bead
        color,
    };
    Kind kind = words;
    QString text;
    /// Whether a number belongs to the code behind it, as in "2x A01".
    bool isBefore = false;
    /// The place of its cell in the row, and between which commas it stands there.
    int column = 0;
    int clause = 0;
    /// What the list calls a number.
    QString title{};
};

/// Finds codes and numbers in what people write.
class ListParts {
public:
    /// Codes like "A01" are found anyway, others, such as "Light Red", if one of these colours has them.
    explicit ListParts(const QList<PixelColor> &colors = {});

    QList<ListPart> partsOf(const QString &cell, int column) const;
    /// Whether any word may be a code.
    bool hasWordyCodes() const { return m_hasWordyCodes; }

private:
    bool m_hasWordyCodes = false;
    QRegularExpression m_ownCode;
};

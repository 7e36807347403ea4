#pragma once

#include "beads/stock/BeadCodes.h"

#include <QRegularExpression>

/// A piece of what somebody has written down about beads.
struct ListPart {
    enum Kind {
        words,
        code,
        number,
        otherNumber, ///< of packs, or "?" for half a bead
        color,
    };
    Kind kind = words;
    QString text;
    /// Whether the brand in hand has the code, or one within it, as in the article number "MARD-A01".
    enum Fit { unknown, within, known };
    Fit fit = unknown;
    /// Whether a number belongs to the code behind it, as in "2x A01".
    bool isBefore = false;
    /// Whether a number is said to count beads, as in "1000 pcs", and surely those of one bag, as in "bag of 1000".
    bool isOfBeads = false;
    bool isOfBag = false;
    /// The place of its cell in the row, and between which commas it stands there.
    int column = 0;
    int clause = 0;
    /// What the list calls a number.
    QString title{};
    /// How many beads each of what a number counts has, or 0 if the list doesn't tell.
    int content = 0;
    /// Smaller numbers count bags, where there are some.
    static constexpr int fewestInBag = 100;
};

/// Finds codes and numbers in what people write.
class ListParts {
public:
    /// Codes like "A01" are found anyway, others, such as "Light Red", if the brand in hand has these beads.
    explicit ListParts(const QList<BeadItem> &beads = {});

    QList<ListPart> partsOf(const QString &cell, int column) const;
    /// Whether any word may be a code.
    bool hasWordyCodes() const { return m_hasWordyCodes; }

private:
    void addPlainParts(const QString &text, QList<ListPart> &parts, int &clause) const;
    void findFit(ListPart &code) const;

    BeadCodes m_codes;
    bool m_hasWordyCodes = false;
    /// What the brand calls its colours where it doesn't look like a code.
    QRegularExpression m_ownCode;
};

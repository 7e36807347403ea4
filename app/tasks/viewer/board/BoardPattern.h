#pragma once

#include "core/record/Record.h"
#include "patterns/cells/LayerCells.h"
#include "patterns/colors/PixelColor.h"

#include <QSize>

/// Beads of one colour on a board.
struct BoardColor {
    Q_GADGET
    /// One for all spellings of the code.
    FIELD(QString, key)
    FIELD(QString, code)
    /// "#" and six digits.
    FIELD(QString, hex)
    FIELD(int, count)

    bool operator==(const BoardColor &) const = default;
};

/// A pattern that somebody builds bead by bead, as it was when he opened it.
struct BoardPattern {
    Q_GADGET
    Q_PROPERTY(QSize size MEMBER size)

public:
    BoardPattern() = default;
    /// Cells outside the board have no beads.
    BoardPattern(QSize size, const QList<PixelColor> &palette, const LayerCells &cells);

    /// Of the colour of a cell among all colours; -1 for one without a bead.
    int placeAt(int x, int y) const { return places[qsizetype(y) * size.width() + x]; }
    /// Of the colour with a key; -1 for none.
    int placeOf(const QString &key) const;

    QSize size;
    /// The most used first.
    QList<BoardColor> colors;
    /// The places of the colours of all cells, row by row.
    QList<int> places;

    bool operator==(const BoardPattern &) const = default;
};

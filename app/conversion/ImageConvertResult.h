#pragma once

#include "patterns/document/PatternDocument.h"

/// A picture that became a bead pattern.
struct ImageConvertResult {
    int width = 0;
    int height = 0;
    /// The colours that at least one cell has.
    QList<PixelColor> palette;
    /// Row by row: the place of each cell's colour in the palette, or -1 for an empty cell.
    QList<qint16> cells;
    /// Row by row: the cells that were found to lie outside the subject. Empty when nobody looked for them.
    QList<bool> externalCells;
    /// How many cells each colour of the palette has.
    QList<int> usageCounts;
    /// A PNG with one pixel for each cell.
    QByteArray thumbnail;
};

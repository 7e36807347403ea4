#pragma once

#include "exports/source/ExportSource.h"

/// One bead of a pattern sheet: what its cells are called, and how many there are.
struct SheetLegendEntry {
    QRgb color = 0;
    int count = 0;
    QString code;
};

struct SheetLegend {
    /// The most used beads first. Some may look alike.
    QList<SheetLegendEntry> entries;
    /// The place of the entry for each number of the source's codes. Cells without a bead have the one behind the last.
    QList<qsizetype> places;
};

SheetLegend buildSheetLegend(const ExportSource &source);

#pragma once

#include "exports/source/ExportSource.h"

/// One colour of a pattern sheet: what its cells are called, and how many there are.
struct SheetLegendEntry {
    QRgb color = 0;
    int count = 0;
    QString code;
};

/// The most used colours first. Whoever has no code gets one: P01, P02, …
QList<SheetLegendEntry> buildSheetLegend(const ExportSource &source);

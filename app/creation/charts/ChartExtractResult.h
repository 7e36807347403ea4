#pragma once

#include "core/record/Record.h"
#include "patterns/colors/PixelColor.h"

#include <QRgb>

struct ChartCell {
    int column = 0;
    int row = 0;
    /// As the photo shows it.
    QRgb color = 0;
    /// The bead that was read, or empty.
    QString code;
    bool lowConfidence = false;

    bool operator==(const ChartCell &) const = default;
};

/// What was read from the photo of a chart.
struct ChartExtractResult {
    Q_GADGET
    FIELD(int, columns)
    FIELD(int, rows)
    FIELD(QList<PixelColor>, palette)
    /// How many codes were read.
    FIELD(int, codes)
    QList<ChartCell> cells;

    bool operator==(const ChartExtractResult &) const = default;
};

struct ChartColorCount {
    int cells = 0;
    int lowConfidence = 0;
};
QHash<QString, ChartColorCount> countChartColors(const ChartExtractResult &chart);

/// Puts another bead in the place of one. The user has looked at its cells, so nothing about them is uncertain any
/// more. The beads used most come first then.
void replaceChartColor(ChartExtractResult &chart, const QString &oldCode, const PixelColor &chosen);

/*
 * Counts the cells of each bead in a chart and swaps one bead for another, keeping the palette in
 * step with the cells.
 */
#include "ChartExtractResult.h"

QHash<QString, ChartColorCount> countChartColors(const ChartExtractResult &chart)
{
    QHash<QString, ChartColorCount> counts;
    for (const ChartCell &cell : chart.cells) {
        ChartColorCount &count = counts[cell.code];
        ++count.cells;
        count.lowConfidence += cell.lowConfidence;
    }
    return counts;
}

void replaceChartColor(ChartExtractResult &chart, const QString &oldCode, const PixelColor &chosen)
{
    for (ChartCell &cell : chart.cells) {
        if (cell.code == oldCode) {
            cell.code = chosen.code;
            cell.lowConfidence = false;
        }
    }
    // Counted after the cells have changed, so the old code is missing here and leaves the
    // palette: with 5 cells of A and 3 of B, replacing A by B leaves only B with 8.
    const auto counts = countChartColors(chart);
    chart.palette.removeIf([&](const PixelColor &color) { return color.code == chosen.code; });
    chart.palette += chosen;
    chart.palette.removeIf([&](const PixelColor &color) { return !counts.contains(color.code); });
    std::ranges::stable_sort(chart.palette, std::greater(),
                             [&](const PixelColor &color) { return counts[color.code].cells; });
}

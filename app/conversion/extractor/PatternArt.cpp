/*
 * Turns a finished grid of palette indices into the result that is shown, and measures how well it
 * fits the picture. Both functions read an index below 0 as a cell without a bead. The art gets a
 * palette of its own with just the used beads, so the indices are translated before the cells are
 * rebuilt.
 */
#include "PatternArt.h"

#include "conversion/ConvertResultRebuild.h"
#include "patterns/colors/HexColor.h"

ImageConvertResult buildPatternArt(const IndexGrid &grid, const PreparedPalette &palette)
{
    std::vector<int> uses(palette.entries().size());
    for (const int bead : grid.cells) {
        if (bead >= 0)
            ++uses[bead];
    }
    std::vector<int> beads;
    for (int bead = 0; bead < int(uses.size()); ++bead) {
        if (uses[bead] > 0)
            beads.push_back(bead);
    }
    // Equal counts are ordered by code, so the result does not hinge on how an unstable sort
    // leaves ties.
    std::ranges::sort(beads, [&](int a, int b) {
        return uses[a] != uses[b] ? uses[a] > uses[b] : palette[a].code < palette[b].code;
    });

    ImageConvertResult art{.width = grid.columns, .height = grid.rows};
    std::vector<qint16> places(uses.size(), -1);
    for (const int bead : beads) {
        places[bead] = qint16(art.palette.size());
        art.palette += {palette[bead].code, hexOf(palette[bead].color)};
    }
    QList<qint16> cells;
    QList<bool> external;
    for (const int bead : grid.cells) {
        cells += bead < 0 ? qint16(-1) : places[bead];
        external += bead < 0;
    }
    return rebuildConvertResult(art, cells, external);
}

PatternExtractMetrics computeExtractMetrics(const IndexGrid &grid, const CellGrid &cells,
                                            const PreparedPalette &palette)
{
    PatternExtractMetrics metrics{.width = grid.columns, .height = grid.rows};
    std::vector<bool> used(palette.entries().size());
    std::vector<int> beads;
    for (int place = 0; place < grid.count(); ++place) {
        const int bead = grid[place];
        if (bead < 0)
            continue;
        beads.push_back(place);
        used[bead] = true;
        bool isAlone = true;
        // An empty side holds -1 and so never equals a bead: one surrounded by empty cells counts
        // as isolated.
        grid.visitSides(place, [&](int beside) { isAlone = isAlone && grid[beside] != bead; });
        metrics.isolated += isAlone;
    }
    metrics.usedColors = int(std::ranges::count(used, true));
    metrics.occupied = int(beads.size());
    metrics.empty = grid.count() - metrics.occupied;
    // Leaves the ratio and the differences at 0, as there is nothing to divide by and no middle
    // element to read.
    if (beads.empty())
        return metrics;

    std::vector<double> differences;
    for (const int place : beads)
        differences.push_back(cie76(cells[place].look, palette[grid[place]].look));
    std::ranges::sort(differences);
    metrics.isolatedRatio = double(metrics.isolated) / metrics.occupied;
    metrics.meanDeltaE = std::accumulate(differences.begin(), differences.end(), 0.0) / metrics.occupied;
    // With an even count this is the upper of the two middle values: of 4 differences, the third
    // smallest.
    metrics.medianDeltaE = differences[differences.size() / 2];
    return metrics;
}

/*
 * Makes a bead pattern from pixel art by cleaning its ground before any bead is chosen. The ground
 * is found once, and the two steps that clear its fringe and even its shade share that mask. Then
 * the colours are reduced to a budget, mapped and rid of rare beads. Another matching algorithm
 * than ciede2000 comes in last and exchanges whole beads, not single cells.
 */
#include "PixelArt.h"

#include "conversion/ColorMeans.h"
#include "conversion/extractor/BackgroundCells.h"
#include "conversion/extractor/CalmDrawing.h"
#include "conversion/extractor/CellSampling.h"
#include "conversion/extractor/ColorBudget.h"
#include "conversion/extractor/ExtractorProfiles.h"
#include "conversion/extractor/GridCleanup.h"
#include "conversion/extractor/PatternArt.h"

/// Exchanges the beads for those that another way to compare finds nearest to what they show.
static void matchAgain(IndexGrid &grid, const CellGrid &cells, const PaletteMatcher &matcher)
{
    // Sums the colours of the cells that each bead stands for, so the new match is made for what
    // they show on average and not for the old bead's own colour.
    QHash<int, RgbSum> shown;
    for (int place = 0; place < grid.count(); ++place)
        shown[grid[place]].add(cells[place].color);
    // Empty cells map to themselves. Two old beads may end up as the same new one, so the number
    // of colours can fall but not rise.
    QHash<int, int> beads{{-1, -1}};
    for (auto sum = shown.cbegin(); sum != shown.cend(); ++sum) {
        if (sum.key() >= 0)
            beads[sum.key()] = int(matcher.findNearestColor(sum->mean()));
    }
    for (int &bead : grid.cells)
        bead = beads[bead];
}

/// Where the outline of a drawing is mixed with a plain ground, the ground begins at once: nobody wants beads for a
/// faint shadow of one cell.
static void clearFringe(CellGrid &cells, const std::vector<bool> &isGround)
{
    const auto touchesSubject = [&](int place) {
        bool touches = false;
        cells.visitAround(place, [&](int, int beside) { touches = touches || !isGround[beside]; });
        return touches;
    };
    for (int place = 0; place < cells.count(); ++place) {
        if (!isGround[place] || !touchesSubject(place))
            continue;
        // Copies from ground that does not touch the subject. Such cells are never changed here,
        // so the order of the places does not matter. With several of them the last one visited
        // wins, and with none the cell stays as it is.
        cells.visitAround(place, [&](int, int beside) {
            if (isGround[beside] && !touchesSubject(beside))
                cells[place] = cells[beside];
        });
    }
}

/// A ground that hardly shades is to be of one bead, not of patches of two.
static void evenGround(CellGrid &cells, const std::vector<bool> &isGround)
{
    constexpr double mostShade = 6;
    LabSum sum;
    for (int place = 0; place < cells.count(); ++place) {
        if (isGround[place])
            sum.add(cells[place].look);
    }
    int shaded = 0;
    for (int place = 0; place < cells.count(); ++place)
        shaded += isGround[place] && cie76(cells[place].look, sum.mean()) > mostShade;
    // More than one shaded cell in 20 means a real gradient, which is kept: of 200 ground cells,
    // 10 may be shaded, but 11 stop it. Without any ground, the loop below changes nothing.
    if (20 * shaded > sum.count)
        return;
    for (int place = 0; place < cells.count(); ++place) {
        // The colour stays as it was, and matchAgain still averages that one.
        if (isGround[place])
            cells[place].look = sum.mean();
    }
}

ImageConvertResult beadPixelArt(const QImage &image, QSize size, const QList<PixelColor> &palette,
                                PaletteMatchAlgorithm algorithm, int mostColors)
{
    const int budget =
        mostColors > 0 ? mostColors : autoColorBudget(size.width(), size.height(), profileNamed("photo"));
    const bool isExact = image.size() == size;
    CellGrid cells = buildCellGrid(isExact ? calmDrawing(image) : image, size.width(), size.height(), !isExact, 0);
    const std::vector<bool> isGround = findBackground(cells);
    // Comes before evenGround, so that mixed cells at the rim are replaced before the shades are
    // counted.
    clearFringe(cells, isGround);
    evenGround(cells, isGround);
    const PreparedPalette beads(palette);
    IndexGrid grid = mapCells(cells, beads, reduceToBudget(cells, beads, budget), 1);
    dropRareBeads(grid, cells, beads);
    if (algorithm != PaletteMatchAlgorithm::ciede2000)
        matchAgain(grid, cells, PaletteMatcher(palette, algorithm));
    return buildPatternArt(grid, beads);
}

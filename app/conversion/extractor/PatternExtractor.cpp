/*
 * Runs a picture through the whole way to a pattern: sample it into cells, choose a limited set of
 * beads, map the cells to them, clean up, then build the art and its metrics. The options are
 * first settled into a profile, a preset, a budget and a cleanup level, which steer the later
 * steps. The clean-up steps change one shared grid in place, so their order matters. Leaving out
 * the background comes after that and touches the art, not the grid.
 */
#include "PatternExtractor.h"

#include "conversion/ConvertResultRebuild.h"
#include "conversion/extractor/AreaContrast.h"
#include "conversion/extractor/BackgroundCells.h"
#include "conversion/extractor/CellSampling.h"
#include "conversion/extractor/ColorBudget.h"
#include "conversion/extractor/DrawingSampling.h"
#include "conversion/extractor/GridCleanup.h"
#include "core/failure/Failure.h"

#include <QElapsedTimer>
#include <cmath>

void checkExtractRequest(const QList<PixelColor> &palette, const PatternExtractOptions &options)
{
    if (palette.isEmpty())
        throw Failure("the palette is empty", "convertErrEmptyPalette");
    // Both ends are allowed: 1 and 200 pass, 0 and 201 throw. extractPattern does not repeat these
    // checks, so they have to come before it.
    const auto isPossible = [](int side) { return side >= 1 && side <= PatternExtractOptions::largestSide; };
    if (!isPossible(options.width) || !isPossible(options.height))
        throw Failure("the size is out of range", "convertErrSideRange");
}

static int budgetFor(const PatternExtractOptions &options, const ExtractorProfile &profile, const ConvertPreset &preset)
{
    // The factor of the preset scales just the automatic budget; a number that was asked for is
    // not scaled.
    const int wanted = options.colorBudget > 0
        ? options.colorBudget
        : int(std::lround(autoColorBudget(options.width, options.height, profile) * preset.budgetFactor));
    // Holds for requested numbers too: a wish for 2 colours becomes 4, and the later warning
    // compares with that 4.
    return std::clamp(wanted, 4, PatternDocument::mostColors);
}

static double evennessFor(const PatternExtractOptions &options, const ConvertPreset &preset)
{
    // Who wants stray beads gone wants even areas.
    if (options.cleanupLevel > 0)
        return 1;
    // Runs from 0 at a longer side of 52 to 1 at 88, and is clamped beyond. A side of 70 gives 18
    // / 36 = 0.5, halfway between the two values of the preset.
    const double size = (std::max(options.width, options.height) - 52) / 36.0;
    return std::lerp(preset.smallEvenness, preset.largeEvenness, std::clamp(size, 0.0, 1.0));
}

static QStringList warningsFor(const PatternExtractMetrics &metrics, qsizetype paletteSize, int budget)
{
    QStringList warnings;
    // The order of these calls is the order of the warnings that the result promises.
    const auto warn = [&](bool applies, const QString &warning) {
        if (applies)
            warnings += warning;
    };
    warn(metrics.profile == "lowcontrast", "lowContrast");
    warn(paletteSize < 8, "paletteTooSmall");
    warn(metrics.usedColors > budget, "colorBudgetNotReached");
    // 150 by 100 beads are exactly 15000 and do not warn yet.
    warn(metrics.width * metrics.height > 15000, "largePattern");
    warn(metrics.occupied == 0, "emptyResult");
    return warnings;
}

PatternExtractResult extractPattern(const QImage &image, const QString &profileName, const QList<PixelColor> &palette,
                                    const PatternExtractOptions &options, const Progress &progress)
{
    progress.reach(0);
    QElapsedTimer timer;
    timer.start();
    // The given profile name counts just for the automatic style; otherwise the style's own name
    // in lower case picks the profile.
    const ExtractorProfile &profile =
        profileNamed(options.style == PixelConvertStyle::auto_ ? profileName : nameOf(options.style).toLower());
    const ConvertPreset &preset = presetFor(options.algorithm);
    const int budget = budgetFor(options, profile, preset);
    // The offset of the preset can push the default of a profile out of the range, hence the clamp
    // after the sum.
    const int cleanupLevel = std::clamp(
        options.cleanupLevel > 0 ? options.cleanupLevel : profile.defaultCleanup + preset.cleanupOffset, 1, 10);

    const CellGrid cells = buildCellGrid(image, options.width, options.height, profile.isDrawn,
                                         profile.sharpness * preset.sharpnessFactor);
    progress.reach(0.3);
    const PreparedPalette beads(palette);
    const std::vector<int> chosen = reduceToBudget(cells, beads, budget);
    progress.reach(0.5);
    const double evenness = evennessFor(options, preset);
    IndexGrid grid = mapCells(cells, beads, chosen, evenness);
    progress.reach(0.8);
    cleanupTinyRegions(grid, beads, cleanupLevel);
    // A requested cleanup makes the evenness 1, so rare beads are then dropped for every profile.
    if (evenness > 0 || profile.isDrawn)
        dropRareBeads(grid, cells, beads);
    if (profile.isDrawn)
        keepAreasApart(grid, cells, beads, chosen, budget);

    // Measured before the background is left out, so occupied also counts beads that become
    // external below.
    PatternExtractResult result{.art = buildPatternArt(grid, beads),
                                .metrics = computeExtractMetrics(grid, cells, beads)};
    if (options.autoRemoveBackground) {
        // Where borders are strengthened, the ground beside the subject is too light or too dark.
        const std::vector<bool> background =
            findBackground(profile.isDrawn ? cells : buildCellGrid(image, options.width, options.height, false, 0));
        result.lacksBackground = std::ranges::find(background, true) == background.end();
        QList<bool> external = result.art.externalCells;
        // Cells that were external for want of a bead stay so; the background is merely added. The
        // places match because both grids have the requested size.
        for (int place = 0; place < grid.count(); ++place)
            external[place] = external[place] || background[place];
        result.art = rebuildConvertResult(result.art, result.art.cells, external);
    }
    // Has to be set before warningsFor, which reads it to decide on lowContrast.
    result.metrics.profile = profile.name;
    result.metrics.elapsedMs = timer.elapsed();
    result.warnings = warningsFor(result.metrics, palette.size(), budget);
    if (!cells.hasRoomForLines)
        result.sideForLines = sideForLines(image, std::max(options.width, options.height));
    progress.reach(1);
    return result;
}

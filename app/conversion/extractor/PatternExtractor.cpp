#include "PatternExtractor.h"

#include "conversion/extractor/CellQuantizer.h"
#include "conversion/extractor/CellSampling.h"
#include "conversion/extractor/GridCleanup.h"
#include "conversion/extractor/ImageMeasures.h"
#include "conversion/extractor/ImageSmoothing.h"
#include "conversion/picture/PictureReader.h"
#include "core/failure/Failure.h"
#include "core/tasks/InBackground.h"

#include <QElapsedTimer>
#include <cmath>

static void check(const PatternExtractRequest &request)
{
    if (request.imageBytes.isEmpty())
        throw Failure("the picture is empty", "convertErrEmptyImage");
    if (request.palette.isEmpty())
        throw Failure("the palette is empty", "convertErrEmptyPalette");
    const auto isPossible = [](int side) { return side >= 1 && side <= PatternExtractOptions::largestSide; };
    if (!isPossible(request.options.width) || !isPossible(request.options.height))
        throw Failure("the size is out of range", "convertErrSideRange");
}

QCoro::Task<PatternExtractResult> runPatternExtract(PatternExtractRequest request, WorkProgress progress)
{
    check(request);
    const auto work = [request = std::move(request), progress = std::move(progress)] {
        progress.reach(0);
        // As large as it is: a reduced photo can pass for a picture of another kind.
        const QImage image = readPicture(request.imageBytes);
        return extractPattern(image, request.palette, request.options, progress.part(0.4, 1));
    };
    co_return co_await inBackground(work);
}

int autoColorBudget(int width, int height, const ExtractorProfile &profile)
{
    const int side = std::max(width, height);
    const int colors = side <= 36 ? 12 : side <= 52 ? 16 : side <= 72 ? 20 : side <= 104 ? 28 : 36;
    return std::clamp(std::min(colors, profile.maxAutoColors), 4, 64);
}

static int budgetFor(const PatternExtractOptions &options, const ExtractorProfile &profile, const ConvertPreset &preset)
{
    const int wanted = options.colorBudget > 0
        ? options.colorBudget
        : int(std::lround(autoColorBudget(options.width, options.height, profile) * preset.budgetFactor));
    return std::clamp(wanted, 4, PatternDocument::mostColors);
}

static QStringList warningsFor(const PatternExtractMetrics &metrics, qsizetype paletteSize, int budget)
{
    QStringList warnings;
    const auto warn = [&](bool applies, const QString &warning) {
        if (applies)
            warnings += warning;
    };
    warn(metrics.profile == "lowcontrast", "lowContrast");
    warn(paletteSize < 8, "paletteTooSmall");
    warn(metrics.usedColors > budget, "colorBudgetNotReached");
    warn(metrics.width * metrics.height > 15000, "largePattern");
    warn(metrics.occupied == 0, "emptyResult");
    return warnings;
}

PatternExtractResult extractPattern(const QImage &image, const QList<PixelColor> &palette,
                                    const PatternExtractOptions &options, const WorkProgress &progress)
{
    progress.reach(0);
    QElapsedTimer timer;
    timer.start();
    const ExtractorProfile &profile = chooseProfile(image, options.style);
    const ConvertPreset &preset = presetFor(options.algorithm);
    const int budget = budgetFor(options, profile, preset);
    const int cleanupLevel = std::clamp(
        options.cleanupLevel > 0 ? options.cleanupLevel : profile.defaultCleanup + preset.cleanupOffset, 1, 10);

    const PreparedPalette beads(palette);
    QImage picture = image;
    CellGrid cells(0, 0);
    IndexGrid grid(0, 0);
    for (qsizetype done = 0; done < preset.stages.size(); ++done) {
        progress.reach(0.1 + 0.7 * double(done) / double(preset.stages.size()));
        switch (preset.stages[done]) {
        case PixelStage::preSmooth:
            picture = preSmoothImage(picture);
            break;
        case PixelStage::structure:
            cells = buildCellGrid(picture, options.width, options.height, profile, preset.structureFactor);
            break;
        case PixelStage::quantize:
            quantizeCells(cells, budget);
            break;
        case PixelStage::map:
            grid = mapCells(cells, beads);
            break;
        case PixelStage::blockUnity:
            unifyBlocks(grid, cells, beads);
            break;
        case PixelStage::tinyCleanup:
            cleanupTinyRegions(grid, cells, beads, cleanupLevel);
            break;
        case PixelStage::budget:
            reduceToBudget(grid, beads, budget, cells);
            break;
        }
    }
    progress.reach(0.8);

    PatternExtractResult result{.art = buildPatternArt(grid, beads),
                                .metrics = computeExtractMetrics(grid, cells, beads)};
    result.metrics.profile = profile.name;
    result.metrics.elapsedMs = timer.elapsed();
    result.warnings = warningsFor(result.metrics, palette.size(), budget);
    progress.reach(1);
    return result;
}

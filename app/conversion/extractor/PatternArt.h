#pragma once

#include "conversion/ImageConvertResult.h"
#include "conversion/extractor/BeadPalette.h"

/// How well a pattern came out.
struct PatternExtractMetrics {
    /// The profile that was chosen for the picture.
    QString profile;
    int width = 0;
    int height = 0;
    int usedColors = 0;
    int occupied = 0;
    int empty = 0;
    /// Beads without a neighbour of their colour.
    int isolated = 0;
    double isolatedRatio = 0;
    /// How far the beads are from the colours of the picture (as cie76 of evenColor).
    double meanDeltaE = 0;
    double medianDeltaE = 0;
    qint64 elapsedMs = 0;
};

/// The palette begins with the colour that most beads have.
ImageConvertResult buildPatternArt(const IndexGrid &grid, const PreparedPalette &palette);

/// All but the profile and the time.
PatternExtractMetrics computeExtractMetrics(const IndexGrid &grid, const CellGrid &cells,
                                            const PreparedPalette &palette);

#pragma once

#include "conversion/extractor/ExtractorProfiles.h"
#include "conversion/extractor/PatternArt.h"
#include "core/tasks/Progress.h"

#include <QImage>

struct PatternExtractOptions {
    static constexpr int largestSide = 200;

    /// In beads.
    int width = 0;
    int height = 0;
    PixelConvertStyle style = PixelConvertStyle::auto_;
    PixelConvertAlgorithm algorithm = PixelConvertAlgorithm::balanced;
    /// The most colours that the pattern may have, or 0 to leave that to us.
    int colorBudget = 0;
    /// Up to how many cells a speck has that is dissolved, 1 to 10, or 0 to leave that to us.
    int cleanupLevel = 0;
    /// Whether the colour that surrounds the subject is left out.
    bool autoRemoveBackground = false;
};

struct PatternExtractResult {
    ImageConvertResult art;
    PatternExtractMetrics metrics;
    /// Of "lowContrast", "paletteTooSmall", "colorBudgetNotReached", "largePattern" and "emptyResult", in this order.
    QStringList warnings;
    /// How many beads a drawing needs on its longer side for its lines, or 0 where they have room.
    int sideForLines = 0;
    /// The background should have been left out, but none was found.
    bool lacksBackground = false;
};

/// Throws a Failure that says what is wrong with a request.
void checkExtractRequest(const QList<PixelColor> &palette, const PatternExtractOptions &options);

/// Turns a picture in ARGB32 into a pattern of real beads. The request must be sound. Left to us, the kind of picture
/// is `profile`, a name from profileOf.
PatternExtractResult extractPattern(const QImage &image, const QString &profile, const QList<PixelColor> &palette,
                                    const PatternExtractOptions &options, const Progress &progress = {});

#pragma once

#include "conversion/extractor/ExtractorProfiles.h"
#include "conversion/extractor/PatternArt.h"
#include "core/tasks/WorkProgress.h"

#include <QCoro/QCoroTask>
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
};

struct PatternExtractRequest {
    /// A picture file of any kind.
    QByteArray imageBytes;
    /// The beads that the pattern may use.
    QList<PixelColor> palette;
    PatternExtractOptions options;
};

struct PatternExtractResult {
    ImageConvertResult art;
    PatternExtractMetrics metrics;
    /// Of "lowContrast", "paletteTooSmall", "colorBudgetNotReached", "largePattern" and "emptyResult", in this order.
    QStringList warnings;
};

/// Turns a picture into a pattern of real beads, beside the caller. Fails with a Failure that says what is wrong with
/// the request, or with WorkCanceled.
QCoro::Task<PatternExtractResult> runPatternExtract(PatternExtractRequest request, WorkProgress progress = {});

/// The work itself, for a picture in ARGB32 and a request that was found to be sound.
PatternExtractResult extractPattern(const QImage &image, const QList<PixelColor> &palette,
                                    const PatternExtractOptions &options, const WorkProgress &progress = {});

/// How many colours suit a pattern of this size.
int autoColorBudget(int width, int height, const ExtractorProfile &profile);

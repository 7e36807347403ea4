#pragma once

#include "core/record/Enumeration.h"

#include <QList>

/// What kind of picture it is; "auto" leaves that to us.
ENUMERATION(PixelConvertStyle, auto_, photo, flat, gradient, lowContrast)
/// What the user wants of the pattern.
ENUMERATION(PixelConvertAlgorithm, balanced, detail, illustration, soft)

enum class PixelStage { preSmooth, structure, quantize, map, blockUnity, tinyCleanup, budget };

/// What suits one kind of picture.
struct ExtractorProfile {
    QString name;
    /// How different neighbours may be (in Lab) that become one flat area.
    double mergeThreshold;
    int maxAutoColors;
    int defaultCleanup;
    /// How much of the stretched contrast is taken on; 0 leaves the picture as it is.
    double stretchStrength;
    double maxStretchGain;
};

/// One of the ways to a pattern that the user chooses between.
struct ConvertPreset {
    PixelConvertAlgorithm algorithm;
    QString titleKey;
    QString descriptionKey;
    QList<PixelStage> stages;
    /// These adapt the numbers of the profile.
    double structureFactor;
    double budgetFactor;
    int cleanupOffset;
};

const QList<ExtractorProfile> &extractorProfiles();
const ExtractorProfile &profileNamed(const QString &name);

/// In the order in which the user sees them.
const QList<ConvertPreset> &convertPresets();
const ConvertPreset &presetFor(PixelConvertAlgorithm algorithm);

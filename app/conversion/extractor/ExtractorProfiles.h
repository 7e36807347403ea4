#pragma once

#include "core/record/Enumeration.h"

#include <QList>

/// What kind of picture it is; "auto" leaves that to us.
ENUMERATION(PixelConvertStyle, auto_, photo, flat, gradient, lowContrast)
/// What the user wants of the pattern.
ENUMERATION(PixelConvertAlgorithm, balanced, detail, illustration, soft)

/// What suits one kind of picture.
struct ExtractorProfile {
    QString name;
    /// A drawing keeps its pure colours and its lines; of a photo each bead shows the mean.
    bool isDrawn;
    /// How much the borders in a photo are strengthened, which few beads would blur.
    double sharpness;
    int maxAutoColors;
    int defaultCleanup;
};

/// One of the ways to a pattern that the user chooses between.
struct ConvertPreset {
    PixelConvertAlgorithm algorithm;
    QString titleKey;
    QString descriptionKey;
    /// How even shaded areas become with up to 52 beads on a side, and with 88 or more: at 1 they keep to one bead as
    /// long as it suits, at 0 each cell has the nearest. The more beads, the better one sees the shades.
    double smallEvenness;
    double largeEvenness;
    /// These adapt the numbers of the profile.
    double sharpnessFactor;
    double budgetFactor;
    int cleanupOffset;
};

/// How many colours suit a pattern of this size.
int autoColorBudget(int width, int height, const ExtractorProfile &profile);

const QList<ExtractorProfile> &extractorProfiles();
const ExtractorProfile &profileNamed(const QString &name);

/// In the order in which the user sees them.
const QList<ConvertPreset> &convertPresets();
const ConvertPreset &presetFor(PixelConvertAlgorithm algorithm);

#pragma once

#include "canvas/colors/ColorMeanings.h"

/// Colours in so few cells that nobody would open another bag of beads for them.
struct NoiseColors {
    QList<UsedColor> noise;
    QList<UsedColor> frequent;

    /// Takes the used colours, the most used first. Those in no more cells than the threshold are noise.
    NoiseColors(const QList<UsedColor> &used, int threshold);

    /// The frequent colour that comes closest, of equals the more frequent one. Nothing when there is none.
    std::optional<CellColor> nearestTo(CellColor color) const;
};

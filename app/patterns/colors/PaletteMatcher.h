#pragma once

#include "core/record/Enumeration.h"
#include "patterns/colors/Lab.h"

#include <QList>

struct PixelColor;

/// How two colours are compared: by their red, green and blue, by the same with weights, or as the eye sees them.
ENUMERATION(PaletteMatchAlgorithm, euclidean, weighted, ciede2000)

/// 0 for equal colours. The alpha does not count.
double colorDistance(QRgb first, QRgb second, PaletteMatchAlgorithm algorithm);

/// Finds the entry of a palette that comes closest to a colour.
class PaletteMatcher {
public:
    PaletteMatcher(const QList<PixelColor> &palette, PaletteMatchAlgorithm algorithm);

    /// Its place in the palette, which must not be empty. Of equally near entries the first one wins.
    qsizetype findNearestColor(QRgb color) const;

private:
    PaletteMatchAlgorithm m_algorithm;
    QList<QRgb> m_colors;
    QList<Lab> m_labs;
};

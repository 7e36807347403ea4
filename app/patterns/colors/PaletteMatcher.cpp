/*
 * Measures how far apart two colours are and finds the palette entry nearest to a given one. The
 * constructor reads the palette once into two lists in palette order, so a place found in either
 * is also the place in the palette.
 */
#include "PaletteMatcher.h"

#include "patterns/colors/HexColor.h"
#include "patterns/colors/NearestLook.h"
#include "patterns/document/PatternDocument.h"

#include <cmath>
#include <limits>

/// In whole numbers up to the root, so that equal distances come out equal.
static double length(int red, int green, int blue) { return std::sqrt(red * red + green * green + blue * blue); }

// The scales differ, so a limit chosen for one algorithm does not suit another: black and white
// are about 1.73 apart by euclidean, 0.67 by weighted and 100 by ciede2000.
double colorDistance(QRgb first, QRgb second, PaletteMatchAlgorithm algorithm)
{
    const int red = qRed(first) - qRed(second);
    const int green = qGreen(first) - qGreen(second);
    const int blue = qBlue(first) - qBlue(second);
    switch (algorithm) {
    case PaletteMatchAlgorithm::euclidean:
        return length(red, green, blue) / 255;
    case PaletteMatchAlgorithm::weighted:
        return length(30 * red, 59 * green, 11 * blue) / 25500;
    case PaletteMatchAlgorithm::ciede2000:
        break;
    }
    return ciede2000(labFromRgb(first), labFromRgb(second));
}

PaletteMatcher::PaletteMatcher(const QList<PixelColor> &palette, PaletteMatchAlgorithm algorithm)
    : m_algorithm(algorithm)
{
    for (const PixelColor &entry : palette) {
        m_colors += colorOf(entry);
        m_labs += labFromRgb(m_colors.last());
    }
}

qsizetype PaletteMatcher::findNearestColor(QRgb color) const
{
    // Uses the stored Lab values, since colorDistance would convert both colours again for every
    // entry.
    if (m_algorithm == PaletteMatchAlgorithm::ciede2000) {
        const Lab lab = labFromRgb(color);
        return placeOfSmallest(m_labs.size(), [&](qsizetype i) { return ciede2000(lab, m_labs[i]); });
    }
    return placeOfSmallest(m_colors.size(),
                           [&](qsizetype i) { return colorDistance(color, m_colors[i], m_algorithm); });
}

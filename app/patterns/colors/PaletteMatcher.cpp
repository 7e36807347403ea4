#include "PaletteMatcher.h"

#include "patterns/colors/HexColor.h"

#include <cmath>

PaletteMatcher::Sample PaletteMatcher::sampleOf(QRgb color, PaletteMatchAlgorithm algorithm)
{
    return {color, algorithm == PaletteMatchAlgorithm::ciede2000 ? labFromRgb(color) : Lab()};
}

/// In whole numbers up to the root, so that equal distances come out equal.
static double length(int red, int green, int blue) { return std::sqrt(red * red + green * green + blue * blue); }

double PaletteMatcher::distance(const Sample &first, const Sample &second, PaletteMatchAlgorithm algorithm)
{
    const int red = qRed(first.rgb) - qRed(second.rgb);
    const int green = qGreen(first.rgb) - qGreen(second.rgb);
    const int blue = qBlue(first.rgb) - qBlue(second.rgb);
    switch (algorithm) {
    case PaletteMatchAlgorithm::euclidean:
        return length(red, green, blue) / 255;
    case PaletteMatchAlgorithm::weighted:
        return length(30 * red, 59 * green, 11 * blue) / 25500;
    case PaletteMatchAlgorithm::ciede2000:
        break;
    }
    return ciede2000(first.lab, second.lab);
}

double colorDistance(QRgb first, QRgb second, PaletteMatchAlgorithm algorithm)
{
    return PaletteMatcher::distance(PaletteMatcher::sampleOf(first, algorithm),
                                    PaletteMatcher::sampleOf(second, algorithm), algorithm);
}

PaletteMatcher::PaletteMatcher(const QList<PixelColor> &palette, PaletteMatchAlgorithm algorithm)
    : m_algorithm(algorithm)
{
    for (const PixelColor &entry : palette)
        m_samples += sampleOf(colorOf(entry), algorithm);
}

qsizetype PaletteMatcher::findNearestColor(QRgb color) const
{
    const Sample wanted = sampleOf(color, m_algorithm);
    const auto nearest = std::ranges::min_element(
        m_samples, {}, [&](const Sample &sample) { return distance(wanted, sample, m_algorithm); });
    return nearest - m_samples.begin();
}

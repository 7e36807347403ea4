/*
 * Converts colours to Lab and searches a palette by one of three measures of distance. The
 * constructor fills two lists in step, so one place means the same colour in RGB and in Lab. A
 * search then converts the wanted colour alone.
 */
#include "PaletteTable.h"

#include "patterns/colors/NearestLook.h"

#include <algorithm>
#include <cmath>

static double linear(double channel)
{
    // Dithering can push a channel below 0 or above 255; such values count here as the nearest
    // end.
    const double value = std::clamp(channel / 255, 0.0, 1.0);
    return value <= 0.04045 ? value / 12.92 : std::pow((value + 0.055) / 1.055, 2.4);
}

// The straight piece ends at 16/116 for 0, which gives black a lightness of 0.
static double curve(double value) { return value > 0.008856 ? std::cbrt(value) : 7.787 * value + 16.0 / 116; }

Lab rgbToLab(const RealColor &color)
{
    const double red = linear(color[0]);
    const double green = linear(color[1]);
    const double blue = linear(color[2]);
    const double x = curve((0.4124 * red + 0.3576 * green + 0.1805 * blue) / 0.95047);
    const double y = curve(0.2126 * red + 0.7152 * green + 0.0722 * blue);
    const double z = curve((0.0193 * red + 0.1192 * green + 0.9505 * blue) / 1.08883);
    return {std::max(0.0, 116 * y - 16), 500 * (x - y), 200 * (y - z)};
}

static double weightedRgb(const RealColor &first, const RealColor &second)
{
    const double red = first[0] - second[0];
    const double green = first[1] - second[1];
    const double blue = first[2] - second[2];
    // Left as a square, since only the order matters. A difference of 10 gives 59 in green but 11
    // in blue.
    return 0.3 * red * red + 0.59 * green * green + 0.11 * blue * blue;
}

PaletteTable::PaletteTable(const QList<QRgb> &palette, ImageColorDistanceMethod method)
    : m_method(method)
{
    for (const QRgb color : palette) {
        m_colors.push_back({double(qRed(color)), double(qGreen(color)), double(qBlue(color))});
        m_labs.push_back(rgbToLab(m_colors.back()));
    }
}

int PaletteTable::findNearestPaletteColor(const RealColor &color) const
{
    switch (m_method) {
    case ImageColorDistanceMethod::weightedRgb:
        return int(placeOfSmallest(m_colors.size(), [&](qsizetype i) { return weightedRgb(color, m_colors[i]); }));
    case ImageColorDistanceMethod::cie76:
        // The wanted colour is converted once, in the capture, not again for each entry.
        return int(
            placeOfSmallest(m_labs.size(), [&, lab = rgbToLab(color)](qsizetype i) { return cie76(lab, m_labs[i]); }));
    case ImageColorDistanceMethod::ciede2000:
        break;
    }
    return placeOfNearestLook(m_labs, std::identity(), rgbToLab(color),
                              [&](int place) { return weightedRgb(color, m_colors[place]); });
}

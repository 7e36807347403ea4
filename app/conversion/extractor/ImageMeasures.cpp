#include "ImageMeasures.h"

#include <bitset>
#include <cmath>

int LumaHistogram::percentile(double fraction) const
{
    const long wanted = std::lround(fraction * m_total);
    long passed = 0;
    for (int luma = 0; luma < 256; ++luma) {
        passed += m_counts[luma];
        if (passed >= wanted)
            return luma;
    }
    return 255;
}

ImageMeasures measureImage(const QImage &image)
{
    if (image.isNull())
        return {};

    // Small pictures are looked at pixel by pixel, others at every fourth.
    const int step = image.width() < 16 || image.height() < 16 ? 1 : 4;
    const int columns = (image.width() + step - 1) / step;
    const int rows = (image.height() + step - 1) / step;
    std::bitset<1 << 15> colors;
    LumaHistogram histogram;
    double gradients = 0;
    std::vector<double> above(columns);
    for (int row = 0; row < rows; ++row) {
        const auto *line = reinterpret_cast<const QRgb *>(image.constScanLine(row * step));
        double left = 0;
        for (int column = 0; column < columns; ++column) {
            const QRgb color = line[column * step];
            colors.set((color >> 9 & 0x7C00) | (color >> 6 & 0x3E0) | (color >> 3 & 0x1F));
            const double luma = lumaOf(color);
            histogram.add(luma);
            if (column > 0)
                gradients += std::abs(luma - left);
            if (row > 0)
                gradients += std::abs(luma - above[column]);
            left = above[column] = luma;
        }
    }
    const double pairs = double(columns - 1) * rows + double(rows - 1) * columns;
    return {double(colors.count()) / (double(columns) * rows), pairs > 0 ? gradients / pairs : 0,
            histogram.percentile(0.98) - histogram.percentile(0.02)};
}

static QString profileOf(const ImageMeasures &measures)
{
    if (measures.distinctColorRatio < 0.003)
        return "flat";
    if (measures.meanGradient < 2)
        return "gradient";
    return measures.lumaSpread < 80 ? "lowcontrast" : "photo";
}

const ExtractorProfile &chooseProfile(const QImage &image, PixelConvertStyle style)
{
    return profileNamed(style == PixelConvertStyle::auto_ ? profileOf(measureImage(image)) : nameOf(style).toLower());
}

#include "ImageMeasures.h"

#include "conversion/picture/AreaResize.h"
#include "conversion/picture/PixelSums.h"

#include <array>
#include <cmath>

namespace {

/// How often each brightness occurs.
class LumaHistogram {
public:
    void add(double luma, int weight)
    {
        m_counts[std::min(255, int(luma + 0.5))] += weight;
        m_total += weight;
    }
    /// The brightness that a fraction of the pixels does not exceed.
    int percentile(double fraction) const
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

private:
    std::array<int, 256> m_counts{};
    int m_total = 0;
};

int channelSteps(QRgb first, QRgb second)
{
    return std::abs(qRed(first) - qRed(second)) + std::abs(qGreen(first) - qGreen(second))
        + std::abs(qBlue(first) - qBlue(second));
}

} // namespace

ImageMeasures measureImage(const QImage &image)
{
    // The same photo is of the same kind at any size.
    constexpr QSize most(256, 256);
    const QSize size = image.size().boundedTo(image.size().scaled(most, Qt::KeepAspectRatio)).expandedTo({1, 1});
    const QImage small = resizeByArea(image, size);

    // Pixels count as far as they cover what lies behind: the thin lines of a drawing are only pale now.
    LumaHistogram histogram;
    for (int y = 0; y < size.height(); ++y) {
        for (int x = 0; x < size.width(); ++x)
            histogram.add(lumaOf(pixelsOf(small, y)[x]), qAlpha(pixelsOf(small, y)[x]));
    }
    const int lumaSpread = histogram.percentile(0.98) - histogram.percentile(0.02);

    // A faint pen is strong enough where all is pale.
    const int strongSteps = std::clamp(lumaSpread * 3 / 5, 30, 60);
    double gradients = 0;
    int pairs = 0;
    int even = 0;
    int distinct = 0;
    int strong = 0;
    const auto compare = [&](QRgb color, QRgb beside) {
        const int weight = std::min(qAlpha(color), qAlpha(beside));
        pairs += weight;
        gradients += weight * std::abs(lumaOf(color) - lumaOf(beside));
        const int steps = channelSteps(color, beside);
        even += steps <= 4 ? weight : 0;
        distinct += steps > strongSteps / 4 ? weight : 0;
        strong += steps > strongSteps ? weight : 0;
    };
    for (int y = 0; y < size.height(); ++y) {
        for (int x = 0; x < size.width(); ++x) {
            if (x > 0)
                compare(pixelsOf(small, y)[x], pixelsOf(small, y)[x - 1]);
            if (y > 0)
                compare(pixelsOf(small, y)[x], pixelsOf(small, y - 1)[x]);
        }
    }
    if (pairs == 0)
        return {};
    return {double(even) / pairs, double(strong) / std::max(pairs - even, 1), double(strong) / std::max(distinct, 1),
            gradients / pairs, lumaSpread};
}

QString profileOf(const ImageMeasures &measures)
{
    if (measures.evenPart > 0.45 && (measures.strongPart > 0.3 || measures.lumaSpread < 10))
        return "flat";
    if (measures.evenPart > 0.62 && measures.clearPart > 0.41)
        return "flat";
    if (measures.meanGradient < 2)
        return "gradient";
    return measures.lumaSpread < 80 ? "lowcontrast" : "photo";
}

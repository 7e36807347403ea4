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
    // The same photo is of the same kind at any size. So small, it has little noise of JPEG.
    constexpr QSize most(192, 192);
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
    constexpr int longestBorder = 4;
    double gradients = 0;
    int pairs = 0;
    int even = 0;
    int distinct = 0;
    int strong = 0;
    int rough = 0;
    const auto follow = [&](int length, auto colorAt) {
        for (int place = 1, stretch = 0; place < length; ++place) {
            const QRgb color = colorAt(place);
            const QRgb beside = colorAt(place - 1);
            const int weight = std::min(qAlpha(color), qAlpha(beside));
            const int steps = channelSteps(color, beside);
            const bool isDistinct = steps > strongSteps / 3;
            stretch = isDistinct ? stretch + 1 : 0;
            pairs += weight;
            gradients += weight * std::abs(lumaOf(color) - lumaOf(beside));
            even += steps <= 4 ? weight : 0;
            distinct += isDistinct ? weight : 0;
            strong += steps > strongSteps ? weight : 0;
            rough += stretch > longestBorder ? weight : 0;
        }
    };
    for (int y = 0; y < size.height(); ++y)
        follow(size.width(), [&](int x) { return pixelsOf(small, y)[x]; });
    for (int x = 0; x < size.width(); ++x)
        follow(size.height(), [&](int y) { return pixelsOf(small, y)[x]; });
    if (pairs == 0)
        return {};
    const auto partOf = [](int part, int all) { return double(part) / std::max(all, 1); };
    return {partOf(even, pairs), partOf(strong, distinct), partOf(rough, distinct), gradients / pairs, lumaSpread};
}

QString profileOf(const ImageMeasures &measures)
{
    // Drawn areas meet at clear borders. A photo is rough where it is sharp, even if all else is blurred.
    const bool isClear = measures.clearPart > 0.42 + 0.5 * measures.roughPart;
    if (measures.evenPart > 0.4 && (isClear || measures.lumaSpread < 10))
        return "flat";
    if (measures.meanGradient < 2.5)
        return "gradient";
    return measures.lumaSpread < 80 ? "lowcontrast" : "photo";
}

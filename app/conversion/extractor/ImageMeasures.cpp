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

/// Which part of the pixels lies evenly between the one before and the next one. The noise of a photo would show there,
/// but a slow shading does not.
double cleanPartOf(const QImage &image)
{
    int pixels = 0;
    int clean = 0;
    for (int y = 0; y < image.height(); ++y) {
        const QRgb *const line = pixelsOf(image, y);
        for (int x = 1; x + 1 < image.width(); ++x) {
            const QRgb before = line[x - 1];
            const QRgb next = line[x + 1];
            if (std::min({qAlpha(before), qAlpha(line[x]), qAlpha(next)}) < 200)
                continue;
            const auto isEven = [&](int shift) {
                const auto channel = [shift](QRgb color) { return int(color >> shift & 0xFF); };
                return std::abs(channel(before) - 2 * channel(line[x]) + channel(next)) <= 1;
            };
            ++pixels;
            clean += isEven(0) && isEven(8) && isEven(16);
        }
    }
    return double(clean) / std::max(pixels, 1);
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
    return {.evenPart = partOf(even, pairs),
            .clearPart = partOf(strong, distinct),
            .roughPart = partOf(rough, distinct),
            .cleanPart = cleanPartOf(image),
            .meanGradient = gradients / pairs,
            .lumaSpread = lumaSpread};
}

QString profileOf(const ImageMeasures &measures)
{
    // Drawn areas meet at clear borders. A photo is rough where it is sharp, even if all else is blurred. Where hardly
    // anything has noise, soft borders are drawn, too.
    const double leastClear = 0.425 - 2 * std::max(measures.cleanPart - 0.84, 0.0);
    const bool isClear = measures.clearPart > leastClear + 0.5 * measures.roughPart;
    if (measures.evenPart > 0.4 && (isClear || measures.lumaSpread < 10))
        return "flat";
    if (measures.meanGradient < 2.5)
        return "gradient";
    return measures.lumaSpread < 80 ? "lowcontrast" : "photo";
}

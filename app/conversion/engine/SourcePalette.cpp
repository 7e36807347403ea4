/*
 * Groups the visible pixels by rounded colour, sorts the groups by size and returns the mean of
 * each of the largest. The rounded level serves as key and tie-break, but is not itself returned.
 */
#include "PictureColors.h"

#include "conversion/ColorMeans.h"
#include "conversion/engine/VisiblePixels.h"

#include <QHash>
#include <cmath>

namespace {

/// The pixels whose colours fall on the same levels.
struct Bucket : RgbSum {
    QRgb level = 0;
};

QRgb levelOf(QRgb color, int distance)
{
    if (distance <= 1)
        return color;
    const auto nearest = [&](int channel) {
        // With a distance of 32, 100 becomes 96, and 250 would become 256, so it is cut to 255.
        return std::min(int(std::lround(double(channel) / distance)) * distance, 255);
    };
    return qRgb(nearest(qRed(color)), nearest(qGreen(color)), nearest(qBlue(color)));
}

} // namespace

QList<QRgb> extractSourcePalette(const QImage &picture, int limit, int threshold)
{
    QHash<QRgb, Bucket> buckets;
    visitVisiblePixels(picture, 1, [&](QRgb color) {
        const QRgb level = levelOf(color, std::min(threshold, 255));
        Bucket &bucket = buckets[level];
        bucket.level = level;
        bucket.add(color);
    });
    QList<Bucket> sorted = buckets.values();
    std::ranges::sort(sorted, [](const Bucket &a, const Bucket &b) {
        // The hash has no fixed order, so equal counts need the level to give a repeatable
        // palette.
        return a.count != b.count ? a.count > b.count : a.level < b.level;
    });

    QList<QRgb> palette;
    for (const Bucket &bucket : sorted.first(std::min<qsizetype>(limit, sorted.size())))
        palette += bucket.mean();
    return palette;
}

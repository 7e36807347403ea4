/*
 * Shrinks or enlarges a picture by weighing pixels with the share of them that a new pixel covers.
 * For each new row, the old rows beneath it are first summed up per column, then those columns are
 * summed up per new pixel. The horizontal covers are the same for every row, so they are worked
 * out once and shared by the parallel rows.
 */
#include "AreaResize.h"

#include "conversion/picture/PixelSums.h"
#include "core/tasks/ParallelFor.h"

#include <cmath>

namespace {

/// A stretch of pixels that one new pixel covers, the first and the last one perhaps only in part.
struct Cover {
    int first, last;
    float firstPart, lastPart, length;

    Cover(int place, int from, int to)
    {
        const double start = double(place) * from / to;
        const double end = double(place + 1) * from / to;
        first = int(start);
        // From 5 pixels to 2, the first new one spans 0 to 2.5: pixels 0 to 2 with the parts 1, 1
        // and 0.5. The limits keep rounding from leaving the picture or ending before the first
        // pixel.
        last = std::max(first, std::min(from, int(std::ceil(end))) - 1);
        length = float(end - start);
        firstPart = first == last ? length : float(first + 1 - start);
        lastPart = float(end - last);
    }
    float partOf(int pixel) const { return pixel == first ? firstPart : pixel == last ? lastPart : 1; }
};

} // namespace

QImage resizeByArea(const QImage &image, QSize size)
{
    if (image.size() == size)
        return image;

    std::vector<Cover> covers;
    for (int x = 0; x < size.width(); ++x)
        covers.emplace_back(x, image.width(), size.width());
    QImage resized(size, QImage::Format_ARGB32);
    // Fetched once before the parallel part, since bits() may detach the image. Each task then
    // writes just its own row.
    uchar *const pixels = resized.bits();
    const auto stride = resized.bytesPerLine();
    parallelFor(size.height(), [&](int y) {
        std::vector<PixelSum> column(image.width());
        const Cover rows(y, image.height(), size.height());
        for (int row = rows.first; row <= rows.last; ++row)
            addRow(column, pixelsOf(image, row), rows.partOf(row));

        auto *line = reinterpret_cast<QRgb *>(pixels + y * stride);
        for (int x = 0; x < size.width(); ++x) {
            const Cover &covered = covers[x];
            PixelSum sum{};
            for (int pixel = covered.first; pixel <= covered.last; ++pixel)
                addPixel(sum, column[pixel], covered.partOf(pixel));
            // Divides by the covered area, such as 2.5 * 2.5 = 6.25, to get from a sum to a mean;
            // 0.5 rounds it.
            line[x] = colorOf(sum, int(sum[3] / (rows.length * covered.length) + 0.5F));
        }
    });
    return resized;
}

#include "ImageSmoothing.h"

#include "conversion/picture/PixelSums.h"
#include "core/tasks/ParallelFor.h"

// A bell curve over three pixels.
static constexpr float middle = 0.60632F;
static constexpr float side = 0.19684F;

QImage preSmoothImage(const QImage &image)
{
    QImage smooth(image.size(), QImage::Format_ARGB32);
    uchar *const pixels = smooth.bits();
    const int width = image.width();
    const int last = image.height() - 1;
    parallelFor(image.height(), [&](int y) {
        const auto lineAt = [&](int row) {
            return reinterpret_cast<const QRgb *>(image.constScanLine(std::clamp(row, 0, last)));
        };
        std::vector<PixelSum> sums(width);
        addRow(sums, lineAt(y - 1), side);
        addRow(sums, lineAt(y), middle);
        addRow(sums, lineAt(y + 1), side);

        auto *line = reinterpret_cast<QRgb *>(pixels + y * smooth.bytesPerLine());
        for (int x = 0; x < width; ++x) {
            PixelSum sum{};
            addPixel(sum, sums[std::max(x - 1, 0)], side);
            addPixel(sum, sums[x], middle);
            addPixel(sum, sums[std::min(x + 1, width - 1)], side);
            // The outline of a cut-out subject stays sharp, else it would grow by a row of beads.
            line[x] = colorOf(sum, qAlpha(lineAt(y)[x]));
        }
    });
    return smooth;
}

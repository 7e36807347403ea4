/*
 * Blends faint colours with white and leaves their alpha alone. seenOnPaper() slides a block of
 * two by two pixels over the picture and passes all four to onPaper() when their alphas hardly
 * differ.
 */
#include "SeeThrough.h"

#include "conversion/picture/PixelSums.h"

#include <algorithm>

QRgb onPaper(QRgb color)
{
    const int alpha = qAlpha(color);
    // Black at alpha 51 gives 255 - 255 * 51 / 255 = 204, a light grey.
    const auto mixed = [alpha](int channel) { return 255 - (255 - channel) * alpha / 255; };
    return qRgba(mixed(qRed(color)), mixed(qGreen(color)), mixed(qBlue(color)), alpha);
}

QImage seenOnPaper(const QImage &image)
{
    // At an edge, the alpha changes more from one pixel to the next.
    constexpr int mostChange = 3;
    QImage seen = image;
    for (int y = 0; y + 1 < image.height(); ++y) {
        const QRgb *const rows[] = {pixelsOf(image, y), pixelsOf(image, y + 1)};
        for (int x = 0; x + 1 < image.width(); ++x) {
            if (const int alpha = qAlpha(rows[0][x]); alpha == 0 || alpha == 255)
                continue;
            const auto [least, most] =
                std::minmax({qAlpha(rows[0][x]), qAlpha(rows[0][x + 1]), qAlpha(rows[1][x]), qAlpha(rows[1][x + 1])});
            if (most - least > mostChange)
                continue;
            // The blocks overlap, so the colour comes from image and not from seen; otherwise a
            // pixel would be mixed twice.
            for (const int row : {0, 1}) {
                for (const int column : {x, x + 1})
                    seen.setPixel(column, y + row, onPaper(rows[row][column]));
            }
        }
    }
    return seen;
}

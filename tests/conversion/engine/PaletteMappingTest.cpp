#include "conversion/engine/PaletteMapping.h"

#include <gtest/gtest.h>

/// Maps a picture of greys to a palette of greys.
static QList<qint16> mapGreys(const QList<QList<int>> &rows, const QList<int> &palette, ImagePixelAlgorithm algorithm)
{
    QImage picture(int(rows[0].size()), int(rows.size()), QImage::Format_ARGB32);
    for (int y = 0; y < picture.height(); ++y) {
        for (int x = 0; x < picture.width(); ++x)
            picture.setPixel(x, y, qRgb(rows[y][x], rows[y][x], rows[y][x]));
    }
    QList<QRgb> colors;
    for (const int grey : palette)
        colors += qRgb(grey, grey, grey);
    return mapToPalette(picture, PaletteTable(colors, ImageColorDistanceMethod::weightedRgb), algorithm);
}

TEST(PaletteMapping, EachAlgorithmChoosesInItsWay)
{
    using enum ImagePixelAlgorithm;
    using Cells = QList<qint16>;
    // Levels of 24: 12 becomes 24, 11 becomes 0, 252 becomes 255 and 251 becomes 240.
    EXPECT_EQ(mapGreys({{12, 11, 252, 251}}, {0, 24, 240, 255}, quantized), (Cells{1, 0, 3, 2}));
    EXPECT_EQ(mapGreys({{12, 11, 252, 251}}, {11, 12, 251, 252}, nearest), (Cells{1, 0, 3, 2}));
    // The same grey, 30 darker to 30 lighter by its place.
    EXPECT_EQ(mapGreys({{128, 128, 128, 128}, {128, 128, 128, 128}}, {98, 106, 130, 138, 146, 154}, bayerDither),
              (Cells{0, 2, 1, 3, 4, 1, 5, 2}));
    // What the black cells lack makes some of the others white.
    EXPECT_EQ(mapGreys({{100, 100, 100}, {100, 100, 100}}, {0, 255}, floydSteinberg), (Cells{0, 1, 0, 0, 1, 0}));
    EXPECT_EQ(mapGreys({{100, 100, 100, 100}, {100, 100, 100, 100}}, {0, 255}, atkinson),
              (Cells{0, 0, 0, 1, 0, 1, 0, 0}));
}

TEST(PaletteMapping, LeavesPalePixelsEmptyAndStopsWhenCanceled)
{
    QImage picture(2, 1, QImage::Format_ARGB32);
    picture.setPixel(0, 0, qRgba(200, 0, 0, 15));
    picture.setPixel(1, 0, qRgba(200, 0, 0, 16));
    const PaletteTable palette({0xFF000000}, ImageColorDistanceMethod::ciede2000);
    EXPECT_EQ(mapToPalette(picture, palette, ImagePixelAlgorithm::atkinson), (QList<qint16>{-1, 0}));

    const Progress canceled{.report = {}, .isCanceled = [] { return true; }};
    EXPECT_THROW(mapToPalette(picture, palette, ImagePixelAlgorithm::nearest, canceled), Canceled);
}

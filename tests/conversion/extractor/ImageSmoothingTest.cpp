/*
 * Smooths one white pixel on black and checks its spread over the 3 by 3 block: with equal sides
 * and corners, 94 + 4 * 30 + 4 * 10 = 254, almost the original 255.
 */
#include "conversion/extractor/ImageSmoothing.h"

#include <gtest/gtest.h>

TEST(ImageSmoothing, SpreadsAPixelOverItsNeighbours)
{
    QImage picture(5, 5, QImage::Format_ARGB32);
    picture.fill(Qt::black);
    picture.setPixel(2, 2, 0xFFFFFFFF);
    const QImage smooth = preSmoothImage(picture);
    const struct {
        int x, y, gray;
    } cases[] = {{2, 2, 94}, {1, 2, 30}, {2, 3, 30}, {1, 1, 10}, {3, 1, 10}, {0, 2, 0}};
    for (const auto &[x, y, gray] : cases)
        EXPECT_EQ(smooth.pixel(x, y), qRgb(gray, gray, gray)) << x << ", " << y;
}

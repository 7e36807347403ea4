/*
 * Shrinks and enlarges tiny rows of pixels and checks the colours against means worked out by
 * hand.
 */
#include "conversion/picture/AreaResize.h"

#include <gtest/gtest.h>

TEST(AreaResize, EachPixelIsTheMeanOfWhatItCovers)
{
    QImage row(3, 1, QImage::Format_ARGB32);
    row.setPixel(0, 0, qRgb(0, 30, 90));
    row.setPixel(1, 0, qRgb(60, 60, 90));
    row.setPixel(2, 0, qRgb(240, 0, 90));

    const QImage smaller = resizeByArea(row, {2, 1});
    // Each new pixel covers one and a half old ones: red is (0 + 60 / 2) / 1.5 = 20 and green (30
    // + 60 / 2) / 1.5 = 40.
    EXPECT_EQ(smaller.pixel(0, 0), qRgb(20, 40, 90));
    EXPECT_EQ(smaller.pixel(1, 0), qRgb(180, 20, 90));

    const QImage larger = resizeByArea(row, {6, 2});
    EXPECT_EQ(larger.pixel(1, 1), row.pixel(0, 0));
    EXPECT_EQ(larger.pixel(2, 0), row.pixel(1, 0));
}

TEST(AreaResize, TransparentPixelsDontColorTheirNeighbours)
{
    QImage row(2, 1, QImage::Format_ARGB32);
    row.setPixel(0, 0, qRgba(200, 100, 50, 255));
    row.setPixel(1, 0, qRgba(0, 0, 0, 0));
    // The colour is weighted by alpha and stays as it was, while alpha itself becomes 255 / 2,
    // rounded up to 128.
    EXPECT_EQ(resizeByArea(row, {1, 1}).pixel(0, 0), qRgba(200, 100, 50, 128));
}

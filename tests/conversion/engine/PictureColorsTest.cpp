#include "conversion/engine/PictureColors.h"

#include <gtest/gtest.h>

static QImage rowOf(const QList<QRgb> &colors)
{
    QImage row(int(colors.size()), 1, QImage::Format_ARGB32);
    for (int x = 0; x < row.width(); ++x)
        row.setPixel(x, 0, colors[x]);
    return row;
}

TEST(SourcePalette, GroupsByLevelsAndTakesTheMean)
{
    // 7 and 8 lie on both sides of a border between two levels. The pale pixel does not count.
    const QImage picture = rowOf({0xFF00000A, 0xFF000008, 0xFF000007, 0xFF000700, 0x0FFFFFFF, 0xFFFF0000});
    EXPECT_EQ(extractSourcePalette(picture, 9, 16), (QList<QRgb>{0xFF000404, 0xFF000009, 0xFFFF0000}));
    EXPECT_EQ(extractSourcePalette(picture, 1, 16), QList<QRgb>{0xFF000404});
    EXPECT_EQ(extractSourcePalette(picture, 9, 0),
              (QList<QRgb>{0xFF000007, 0xFF000008, 0xFF00000A, 0xFF000700, 0xFFFF0000}));
}

TEST(AdaptivePalette, FindsTheTypicalColors)
{
    QList<QRgb> pixels(60, 0xFF1020C0);
    pixels += QList<QRgb>(30, 0xFFF0E010);
    pixels += QList<QRgb>(10, 0xFF208030);
    const QImage picture = rowOf(pixels);
    EXPECT_EQ(buildAdaptivePalette(picture, 8), (QList<QRgb>{0xFF1020C0, 0xFFF0E010, 0xFF208030}));
    EXPECT_EQ(buildAdaptivePalette(picture, 2).size(), 2);
}

TEST(AdaptivePalette, TakesARoughColorWhenHardlyAnythingIsVisible)
{
    EXPECT_EQ(buildAdaptivePalette(rowOf({0xFFFF0F1F, 0x0FFFFFFF}), 5), QList<QRgb>{0xFFF00010});
    EXPECT_TRUE(buildAdaptivePalette(rowOf({0x0FFFFFFF}), 5).isEmpty());
}

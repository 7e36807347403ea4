#include "conversion/engine/PaletteTable.h"

#include <gtest/gtest.h>

TEST(PaletteTable, WhiteIsNotQuiteNeutral)
{
    const Lab black = rgbToLab({0, 0, 0});
    EXPECT_NEAR(std::abs(black.lightness) + std::abs(black.a) + std::abs(black.b), 0, 1e-9);
    const Lab white = rgbToLab({300, 255, 255});
    EXPECT_NEAR(white.lightness, 100, 1e-9);
    EXPECT_NEAR(white.a, 0.005, 0.001);
    EXPECT_NEAR(white.b, -0.010, 0.001);
}

// To this blue the green is nearest in plain numbers, the violet by its look.
static const RealColor blue{0x50, 0x90, 0xB0};
static constexpr QRgb green = 0xFF10B080;
static constexpr QRgb slate = 0xFF304050;
static constexpr QRgb violet = 0xFF8050F0;

TEST(PaletteTable, EachMethodHasItsOwnNearestColor)
{
    const struct {
        ImageColorDistanceMethod method;
        int place;
    } cases[] = {{ImageColorDistanceMethod::weightedRgb, 0},
                 {ImageColorDistanceMethod::cie76, 2},
                 {ImageColorDistanceMethod::ciede2000, 3}};
    for (const auto &[method, place] : cases)
        EXPECT_EQ(PaletteTable({green, green, slate, violet}, method).findNearestPaletteColor(blue), place);
}

TEST(PaletteTable, ComparesOnlyEightColorsClosely)
{
    QList<QRgb> palette(7, green);
    palette += violet;
    EXPECT_EQ(PaletteTable(palette, ImageColorDistanceMethod::ciede2000).findNearestPaletteColor(blue), 7);
    palette.prepend(green);
    EXPECT_EQ(PaletteTable(palette, ImageColorDistanceMethod::ciede2000).findNearestPaletteColor(blue), 0);
}

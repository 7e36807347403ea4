#include "conversion/extractor/BeadPalette.h"

#include <gtest/gtest.h>

TEST(BeadPalette, ReadsEveryFormOfAColor)
{
    const struct {
        const char *text;
        QRgb color;
    } cases[] = {
        {"#FFF", 0xFFFFFFFF},     {"1a3", 0xFF11AA33},   {" #a1b2c3 ", 0xFFA1B2C3},
        {"00336699", 0xFF336699}, {"12345", 0xFF000000}, {"zzzzzz", 0xFF000000},
    };
    for (const auto &[text, color] : cases)
        EXPECT_EQ(PreparedPalette({{"A1", text}})[0].color, color) << text;
}

TEST(BeadPalette, FindsTheNearestOfManyBeads)
{
    QList<PixelColor> colors;
    for (int i = 0; i < 64; ++i)
        colors += {QString::number(i), QString::asprintf("#%02X%02X%02X", i / 16 * 80, i / 4 % 4 * 80, i % 4 * 80)};
    const PreparedPalette palette(colors);
    for (int i = 0; i < 64; ++i)
        EXPECT_EQ(palette.nearestPaletteIndex(palette[i].color ^ 0x020202), i);
}

TEST(BeadPalette, TheFirstOfEqualBeadsIsTaken)
{
    const PreparedPalette twins({{"A1", "#000000"}, {"A2", "#FF0000"}, {"A3", "#FF0000"}});
    EXPECT_EQ(twins.nearestPaletteIndex(0xFFFF0000), 1);

    // Who reads the pattern finds the first colour of a code, so the second one would come out wrong.
    const PreparedPalette ambiguous({{"A1", "#000000"}, {"A2", "#FFFFFF"}, {"A1", "#FF0000"}});
    EXPECT_EQ(ambiguous.entries().size(), 2);
}

#include "conversion/extractor/BeadPalette.h"
#include "conversion/extractor/EvenColor.h"

#include <gtest/gtest.h>

TEST(BeadPalette, ReadsEveryFormOfAColor)
{
    const struct {
        const char *text;
        QRgb color;
    } cases[] = {
        {"#FFF", 0xFFFFFFFF},     {"1a3", 0xFF11AA33},   {" #a1b2c3 ", 0xFFA1B2C3},
        {"33669900", 0xFF336699}, {"12345", 0xFF000000}, {"zzzzzz", 0xFF000000},
    };
    for (const auto &[text, color] : cases)
        EXPECT_EQ(PreparedPalette({{"A1", text}})[0].color, color) << text;
}

TEST(BeadPalette, ABeadShowsAColorAsTheEyeSeesIt)
{
    const PreparedPalette palette({{"navy", "#182A84"},
                                   {"violet", "#361851"},
                                   {"red", "#C02020"},
                                   {"twin", "#C02020"},
                                   {"pale grey", "#CACAD4"},
                                   {"pink", "#E8C0CC"},
                                   {"fir", "#303A21"},
                                   {"umber", "#644749"},
                                   {"blue", "#406AE1"},
                                   {"azure", "#50AAF0"},
                                   {"lilac", "#858EDD"}});
    const struct {
        QRgb color;
        const char *bead;
    } cases[] = {
        {0xFF000040, "navy"}, // by Lab it would be violet
        {0xFFB02828, "red"}, // the first of equals
        {0xFFCDC3C4, "pale grey"},
        {0xFF4A3A1C, "umber"}, // hair in shadow, to which the green is nearer
        {0xFF3A4420, "fir"},
        {0xFF5865F2, "blue"}, // to which the violet is not nearer, although both have some red
        {0xFF7399E6, "azure"}, // a sky without purple clouds
    };
    std::vector<int> all(palette.entries().size());
    std::iota(all.begin(), all.end(), 0);
    for (const auto &[color, bead] : cases)
        EXPECT_EQ(palette[palette.nearestPaletteIndex(evenColor(color), all)].code, bead);
}

TEST(BeadPalette, NavyIsNoPurple)
{
    const PreparedPalette palette({{"purple", "#503B9C"}, {"blue", "#0E5092"}, {"slate", "#2F3C55"}});
    const auto beadFor = [&](QRgb color) {
        return palette[palette.nearestPaletteIndex(evenColor(color), {0, 1, 2})].code.toStdString();
    };
    EXPECT_EQ(beadFor(0xFF191970), "blue");
    EXPECT_EQ(beadFor(0xFF2B2D7C), "blue");
    EXPECT_EQ(beadFor(0xFF4B2E8C), "purple");
}

TEST(BeadPalette, EachOfTwoColorsWithOneCodeIsUsed)
{
    const PreparedPalette ambiguous({{"A1", "#000000"}, {"A2", "#FFFFFF"}, {"A1", "#FF0000"}});
    const PreparedColor &red = ambiguous[ambiguous.nearestPaletteIndex(evenColor(0xFFF01010), {0, 1, 2})];
    EXPECT_EQ(red.color, 0xFFFF0000);
    EXPECT_EQ(red.code, "A1_1"); // who reads the pattern would find the first colour of a code
}

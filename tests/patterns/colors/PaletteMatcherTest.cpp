/*
 * Checks the three ways of measuring colour distance and the search for the nearest palette entry,
 * which answers with a place in the list.
 */
#include "patterns/colors/PaletteMatcher.h"
#include "patterns/document/PatternDocument.h"

#include <gtest/gtest.h>

using Algorithm = PaletteMatchAlgorithm;

TEST(PaletteMatcher, MeasuresDistancesInSharesOfAChannel)
{
    const QRgb black = 0xFF000000;
    EXPECT_DOUBLE_EQ(colorDistance(black, 0xFF00FF00, Algorithm::euclidean), 1);
    EXPECT_DOUBLE_EQ(colorDistance(black, 0xFF00FF00, Algorithm::weighted), 0.59);
    EXPECT_NEAR(colorDistance(black, 0x00FFFFFF, Algorithm::ciede2000), 100, 0.001);
}

TEST(PaletteMatcher, EachWayOfComparingFindsItsOwnNearestColor)
{
    // For a mid grey, in this order: nearest by the channels, by their weights, and for the eye.
    const QList<PixelColor> palette = {{"R", "#A08080"}, {"B", "#8080A4"}, {"G", "#6C6C6C"}};
    // From 0x80 in each channel, R is 32 away, B 36 and G about 34.6 (20 in all three), so R wins
    // by channels. Blue weighs little, which lets B win by weights.
    const std::pair<PaletteMatchAlgorithm, qsizetype> cases[] = {
        {Algorithm::euclidean, 0}, {Algorithm::weighted, 1}, {Algorithm::ciede2000, 2}};
    for (const auto &[algorithm, place] : cases)
        EXPECT_EQ(PaletteMatcher(palette, algorithm).findNearestColor(0xFF808080), place) << int(algorithm);
}

TEST(PaletteMatcher, OfEquallyNearColorsTheFirstWins)
{
    // Both are exactly 5 from black, since 3² + 4² = 5². Swapping them shows that the place
    // decides.
    const PixelColor brown{"A", "#030400"};
    const PixelColor red{"B", "#050000"};
    for (const QList<PixelColor> &palette : {QList{brown, red}, QList{red, brown}})
        EXPECT_EQ(PaletteMatcher(palette, Algorithm::euclidean).findNearestColor(0xFF000000), 0);
}

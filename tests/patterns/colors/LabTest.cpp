/*
 * Checks the CIEDE2000 difference against known results, and that the ink chosen for a background
 * stands out from it. The second test works out luminance from the Lab lightness itself.
 */
#include "patterns/colors/Lab.h"

#include <cmath>
#include <gtest/gtest.h>

// Pairs that the authors of the formula published to check implementations, across every branch of it.
TEST(Ciede2000, AgreesWithThePublishedPairs)
{
    const struct {
        Lab first, second;
        double difference;
    } pairs[] = {
        {{50, 2.6772, -79.7751}, {50, 0, -82.7485}, 2.0425},
        {{50, -1.3802, -84.2814}, {50, 0, -82.7485}, 1.0000},
        {{50, 0, 0}, {50, -1, 2}, 2.3669},
        {{50, 2.49, -0.001}, {50, -2.49, 0.0009}, 7.1792},
        {{50, 2.49, -0.001}, {50, -2.49, 0.001}, 7.1792},
        {{50, 2.49, -0.001}, {50, -2.49, 0.0011}, 7.2195},
        {{50, 2.5, 0}, {73, 25, -18}, 27.1492},
        {{60.2574, -34.0099, 36.2677}, {60.4626, -34.1751, 39.4387}, 1.2644},
        {{22.7233, 20.0904, -46.6940}, {23.0331, 14.9730, -42.5619}, 2.0373},
        {{90.8027, -2.0831, 1.4410}, {91.1528, -1.6435, 0.0447}, 1.4441},
        {{2.0776, 0.0795, -1.1350}, {0.9033, -0.0636, -0.5514}, 0.9082},
    };
    // The difference has to be symmetric, so both orders are held to the same value.
    for (const auto &[first, second, difference] : pairs) {
        EXPECT_NEAR(ciede2000(first, second), difference, 0.0001);
        EXPECT_NEAR(ciede2000(second, first), difference, 0.0001);
    }
}

TEST(Ink, CanBeReadOnEveryColor)
{
    const auto luminance = [](QRgb color) {
        const double lightness = labFromRgb(color).lightness;
        // Undoes the lightness formula: 100 gives (116 / 116)³ = 1, and dark colours up to 8
        // follow its straight part.
        return lightness > 8 ? std::pow((lightness + 16) / 116, 3) : lightness / 903.3;
    };
    for (int number = 0; number < 32 * 32 * 32; ++number) {
        const QRgb color = qRgb(number % 32 * 8, number / 32 % 32 * 8, number / 1024 * 8);
        // The braces make minmax return values; given two temporaries, it would return references
        // that outlive them.
        const auto [darker, brighter] = std::minmax({luminance(color), luminance(inkOn(color))});
        // 4.5 is the contrast that WCAG asks for normal text.
        ASSERT_GE((brighter + 0.05) / (darker + 0.05), 4.5) << std::hex << color;
    }
}

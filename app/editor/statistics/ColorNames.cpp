/*
 * Sorts a colour into a few rough names: first white and black by the channels alone, then three
 * greys by lightness, and the rest by hue.
 */
#include "ColorNames.h"

#include <algorithm>
#include <cmath>

/// From 0, red, over 120, green, and 240, blue, to 360.
static double hueOf(QRgb color, int largest, int spread)
{
    const double red = qRed(color);
    const double green = qGreen(color);
    const double blue = qBlue(color);
    // The spread must not be 0. For (255, 128, 0) this gives about 0.5, so 30 degrees, orange; for
    // (255, 0, 128) about -30, which the added 360 turns into 330, pink.
    const double hue = largest == red ? (green - blue) / spread
        : largest == green            ? (blue - red) / spread + 2
                                      : (red - green) / spread + 4;
    return std::fmod(hue * 60 + 360, 360);
}

QString colorNameKey(QRgb color)
{
    const auto [least, largest] = std::minmax({qRed(color), qGreen(color), qBlue(color)});
    if (least > 240)
        return "colorWhite";
    if (largest < 20)
        return "colorBlack";

    const int spread = largest - least;
    const double lightness = (largest + least) / 510.0;
    // The divisor is 0 only for pure black and pure white, which have returned above.
    const double saturation = spread / 255.0 / (1 - std::abs(2 * lightness - 1));
    if (spread == 0 || saturation < 0.1)
        return lightness > 0.7 ? "colorLightGray" : lightness > 0.4 ? "colorGray" : "colorDarkGray";

    static constexpr struct {
        int end;
        const char *textKey;
    } hues[] = {{15, "colorRed"},   {45, "colorOrange"}, {75, "colorYellow"},  {165, "colorGreen"},
                {195, "colorCyan"}, {255, "colorBlue"},  {285, "colorPurple"}, {345, "colorPink"}};
    const double hue = hueOf(color, largest, spread);
    const auto found = std::ranges::find_if(hues, [&](const auto &part) { return hue < part.end; });
    // The hues from 345 on close the circle and are red again.
    return found == std::end(hues) ? "colorRed" : found->textKey;
}

#include "Lab.h"

#include <cmath>
#include <numbers>

static double linear(int channel)
{
    const double value = channel / 255.0;
    return value <= 0.04045 ? value / 12.92 : std::pow((value + 0.055) / 1.055, 2.4);
}

static double curve(double value)
{
    constexpr double bend = 216.0 / 24389; // (6/29)³
    return value > bend ? std::cbrt(value) : value / 0.12841854934601665 + 0.13793103448275862;
}

Lab labFromRgb(QRgb color)
{
    const double red = linear(qRed(color));
    const double green = linear(qGreen(color));
    const double blue = linear(qBlue(color));
    const double x = curve((0.4124564 * red + 0.3575761 * green + 0.1804375 * blue) / 0.95047);
    const double y = curve(0.2126729 * red + 0.7151522 * green + 0.072175 * blue);
    const double z = curve((0.0193339 * red + 0.119192 * green + 0.9503041 * blue) / 1.08883);
    return {116 * y - 16, 500 * (x - y), 200 * (y - z)};
}

static double radians(double degrees) { return degrees * std::numbers::pi / 180; }

static double hue(double a, double b)
{
    if (a == 0 && b == 0)
        return 0;
    const double degrees = std::atan2(b, a) * 180 / std::numbers::pi;
    return degrees < 0 ? degrees + 360 : degrees;
}

/// How strongly chroma counts: c⁷ / (c⁷ + 25⁷), under a root.
static double chromaWeight(double chroma)
{
    const double seventh = std::pow(chroma, 7);
    return std::sqrt(seventh / (seventh + 6103515625.0));
}

double ciede2000(const Lab &first, const Lab &second)
{
    const double meanChroma = (std::hypot(first.a, first.b) + std::hypot(second.a, second.b)) / 2;
    const double stretch = 1 + 0.5 * (1 - chromaWeight(meanChroma));
    const double a1 = first.a * stretch;
    const double a2 = second.a * stretch;
    const double c1 = std::hypot(a1, first.b);
    const double c2 = std::hypot(a2, second.b);
    const double h1 = hue(a1, first.b);
    const double h2 = hue(a2, second.b);

    double hueStep = 0;
    double meanHue = h1 + h2;
    if (c1 * c2 != 0) {
        hueStep = h2 - h1;
        if (hueStep > 180)
            hueStep -= 360;
        else if (hueStep < -180)
            hueStep += 360;
        if (std::abs(h1 - h2) > 180)
            meanHue += meanHue < 360 ? 360 : -360;
        meanHue /= 2;
    }

    const double lightnessStep = second.lightness - first.lightness;
    const double chromaStep = c2 - c1;
    const double hueDistance = 2 * std::sqrt(c1 * c2) * std::sin(radians(hueStep / 2));
    const double l = std::pow((first.lightness + second.lightness) / 2 - 50, 2);
    const double c = (c1 + c2) / 2;
    const double t = 1 - 0.17 * std::cos(radians(meanHue - 30)) + 0.24 * std::cos(radians(2 * meanHue))
        + 0.32 * std::cos(radians(3 * meanHue + 6)) - 0.20 * std::cos(radians(4 * meanHue - 63));
    const double byLightness = lightnessStep / (1 + 0.015 * l / std::sqrt(20 + l));
    const double byChroma = chromaStep / (1 + 0.045 * c);
    const double byHue = hueDistance / (1 + 0.015 * c * t);
    const double turn = 30 * std::exp(-std::pow((meanHue - 275) / 25, 2));
    const double rotation = -std::sin(radians(2 * turn)) * 2 * chromaWeight(c);
    return std::sqrt(byLightness * byLightness + byChroma * byChroma + byHue * byHue + rotation * byChroma * byHue);
}

#include "Lab.h"

#include <array>
#include <numbers>

double linearLight(int channel)
{
    static const std::array<double, 256> table = [] {
        std::array<double, 256> values;
        for (int i = 0; i < 256; ++i)
            values[i] = i <= 10 ? i / 255.0 / 12.92 : std::pow((i / 255.0 + 0.055) / 1.055, 2.4);
        return values;
    }();
    return table[channel];
}

/// How much light comes from a colour, up to 1.
static double luminance(double red, double green, double blue)
{
    return 0.2126729 * red + 0.7151522 * green + 0.072175 * blue;
}

static double curve(double value)
{
    constexpr double bend = 216.0 / 24389; // (6/29)³
    return value > bend ? std::cbrt(value) : value / 0.12841854934601665 + 0.13793103448275862;
}

Lab labFromRgb(QRgb color)
{
    const double red = linearLight(qRed(color));
    const double green = linearLight(qGreen(color));
    const double blue = linearLight(qBlue(color));
    const double x = curve((0.4124564 * red + 0.3575761 * green + 0.1804375 * blue) / 0.95047);
    const double y = curve(luminance(red, green, blue));
    const double z = curve((0.0193339 * red + 0.119192 * green + 0.9503041 * blue) / 1.08883);
    return {116 * y - 16, 500 * (x - y), 200 * (y - z)};
}

QRgb inkOn(QRgb ground)
{
    // Contrast is the ratio of two luminances, each with a little light from the surroundings.
    const double light =
        luminance(linearLight(qRed(ground)), linearLight(qGreen(ground)), linearLight(qBlue(ground))) + 0.05;
    return light / 0.05 > 1.05 / light ? 0xFF000000 : 0xFFFFFFFF;
}

/// How strongly chroma counts: c⁷ / (c⁷ + 25⁷), under a root.
static double chromaWeight(double chroma)
{
    const double cube = chroma * chroma * chroma;
    const double seventh = cube * cube * chroma;
    return std::sqrt(seventh / (seventh + 6103515625.0));
}

namespace {

/// A hue as its cosine and sine: this formula runs millions of times, and angles are slow.
struct Hue {
    double x = 1;
    double y = 0;

    static Hue of(double a, double b, double chroma) { return chroma > 0 ? Hue{a / chroma, b / chroma} : Hue(); }

    /// The hue of the sum of both angles.
    Hue operator+(const Hue &other) const { return {x * other.x - y * other.y, y * other.x + x * other.y}; }
    double degrees() const
    {
        const double degrees = std::atan2(y, x) * 180 / std::numbers::pi;
        return degrees < 0 ? degrees + 360 : degrees;
    }
};

/// The hue in the middle of the shorter way between two others.
Hue middleOf(const Hue &first, const Hue &second)
{
    const double x = first.x + second.x;
    const double y = first.y + second.y;
    const double length = std::sqrt(x * x + y * y);
    if (length > 1e-12)
        return {x / length, y / length};
    // Of opposite hues it is the one after the smaller angle.
    const Hue &smaller = first.y > 0 || (first.y == 0 && first.x > 0) ? first : second;
    return {-smaller.y, smaller.x};
}

} // namespace

double ciede2000(const Lab &first, const Lab &second)
{
    const auto length = [](double a, double b) { return std::sqrt(a * a + b * b); };
    const double meanChroma = (length(first.a, first.b) + length(second.a, second.b)) / 2;
    const double stretch = 1 + 0.5 * (1 - chromaWeight(meanChroma));
    const double a1 = first.a * stretch;
    const double a2 = second.a * stretch;
    const double c1 = length(a1, first.b);
    const double c2 = length(a2, second.b);

    // A grey has no hue; it takes that of the other colour.
    const Hue h1 = c1 > 0 ? Hue::of(a1, first.b, c1) : Hue::of(a2, second.b, c2);
    const Hue h2 = c2 > 0 ? Hue::of(a2, second.b, c2) : h1;
    const Hue hue = middleOf(h1, h2);
    const double hueStep = std::copysign(length(h1.x - h2.x, h1.y - h2.y), h1.x * h2.y - h1.y * h2.x);

    const double l = std::pow((first.lightness + second.lightness) / 2 - 50, 2);
    const double c = (c1 + c2) / 2;
    const Hue twice = hue + hue;
    const auto cosine = [](const Hue &hue, double degrees) {
        const double angle = degrees * std::numbers::pi / 180;
        return hue.x * std::cos(angle) - hue.y * std::sin(angle);
    };
    const double t = 1 - 0.17 * cosine(hue, -30) + 0.24 * twice.x + 0.32 * cosine(twice + hue, 6)
        - 0.20 * cosine(twice + twice, -63);
    const double byLightness = (second.lightness - first.lightness) / (1 + 0.015 * l / std::sqrt(20 + l));
    const double byChroma = (c2 - c1) / (1 + 0.045 * c);
    const double byHue = std::sqrt(c1 * c2) * hueStep / (1 + 0.015 * c * t);
    const double turn = std::numbers::pi / 3 * std::exp(-std::pow((hue.degrees() - 275) / 25, 2));
    const double rotation = -std::sin(turn) * 2 * chromaWeight(c);
    return std::sqrt(byLightness * byLightness + byChroma * byChroma + byHue * byHue + rotation * byChroma * byHue);
}

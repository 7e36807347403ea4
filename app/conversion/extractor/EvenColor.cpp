#include "EvenColor.h"

// The space OKLab. Its blues stay blue, which turn violet in that of labFromRgb.
Lab evenColor(QRgb color)
{
    const double red = linearLight(qRed(color));
    const double green = linearLight(qGreen(color));
    const double blue = linearLight(qBlue(color));
    const double l = std::cbrt(0.4122214708 * red + 0.5363325363 * green + 0.0514459929 * blue);
    const double m = std::cbrt(0.2119034982 * red + 0.6806995451 * green + 0.1073969566 * blue);
    const double s = std::cbrt(0.0883024619 * red + 0.2817188376 * green + 0.6299787005 * blue);
    const double lightness = 0.2104542553 * l + 0.7936177850 * m - 0.0040720468 * s;
    const double a = 1.9779984951 * l - 2.4285922050 * m + 0.4505937099 * s;
    const double b = 0.0259040371 * l + 0.7827717662 * m - 0.8086757660 * s;

    // Between dark colours the eye sees less of a difference, and between strong ones too.
    const double lifted = 1.170873786 * lightness - 0.206;
    const double chroma = std::sqrt(a * a + b * b);
    const double stretch = chroma > 0 ? 42 * std::log1p(12 * chroma) / chroma : 0;
    return {50 * (lifted + std::sqrt(lifted * lifted + 0.1405048543 * lightness)), a * stretch, b * stretch};
}

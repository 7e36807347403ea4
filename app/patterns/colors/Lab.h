#pragma once

#include <QRgb>
#include <cmath>

/// A colour as the eye sees it (CIE L*a*b*, white point D65).
struct Lab {
    double lightness = 0;
    double a = 0;
    double b = 0;
};

Lab labFromRgb(QRgb color);

/// How much light a channel of a colour stands for: 0 to 1 for 0 to 255.
double linearLight(int channel);

/// Black or white, whichever can be read better on a colour.
QRgb inkOn(QRgb ground);

/// The plain distance: quick, but only roughly what the eye sees.
inline double cie76(const Lab &first, const Lab &second)
{
    const double lightness = first.lightness - second.lightness;
    const double a = first.a - second.a;
    const double b = first.b - second.b;
    return std::sqrt(lightness * lightness + a * a + b * b);
}

/// How different two colours look; 0 for equal ones, about 2 where the eye begins to see it.
double ciede2000(const Lab &first, const Lab &second);

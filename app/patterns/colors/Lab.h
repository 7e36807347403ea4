#pragma once

#include <QRgb>

/// A colour as the eye sees it (CIE L*a*b*, white point D65).
struct Lab {
    double lightness = 0;
    double a = 0;
    double b = 0;
};

Lab labFromRgb(QRgb color);

/// How different two colours look; 0 for equal ones, about 2 where the eye begins to see it.
double ciede2000(const Lab &first, const Lab &second);

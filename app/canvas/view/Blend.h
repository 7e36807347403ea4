#pragma once

#include <QRgb>
#include <cmath>

/// One colour over another, both premultiplied.
inline QRgb blendPremultiplied(QRgb above, QRgb below)
{
    const uint rest = 255 - uint(qAlpha(above));
    const auto channel = [rest](int high, int low) { return high + int((uint(low) * rest + 127) / 255); };
    return qRgba(channel(qRed(above), qRed(below)), channel(qGreen(above), qGreen(below)),
                 channel(qBlue(above), qBlue(below)), channel(qAlpha(above), qAlpha(below)));
}

/// An opaque colour on the way from one to another: 0 is the first, 1 the second.
inline QRgb mix(QRgb from, QRgb to, double share)
{
    const auto channel = [share](int a, int b) { return int(std::lround(a + (b - a) * share)); };
    return qRgb(channel(qRed(from), qRed(to)), channel(qGreen(from), qGreen(to)), channel(qBlue(from), qBlue(to)));
}

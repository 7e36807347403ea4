#pragma once

#include <QRgb>

/// One colour over another, both premultiplied.
inline QRgb blend(QRgb above, QRgb below)
{
    const uint rest = 255 - uint(qAlpha(above));
    const auto channel = [rest](int high, int low) { return high + int((uint(low) * rest + 127) / 255); };
    return qRgba(channel(qRed(above), qRed(below)), channel(qGreen(above), qGreen(below)),
                 channel(qBlue(above), qBlue(below)), channel(qAlpha(above), qAlpha(below)));
}

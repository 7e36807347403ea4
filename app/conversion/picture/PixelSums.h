#pragma once

#include <QImage>
#include <array>
#include <vector>

/// A row of a picture in ARGB32.
inline const QRgb *pixelsOf(const QImage &image, int y)
{
    return reinterpret_cast<const QRgb *>(image.constScanLine(y));
}

/// Pixels added up: blue, green, red and alpha. The colours are multiplied by the alpha, so that transparent pixels
/// don't colour others.
using PixelSum = std::array<float, 4>;

/// Adds a part of each pixel of a row.
inline void addRow(std::vector<PixelSum> &sums, const QRgb *line, float part)
{
    for (size_t x = 0; x < sums.size(); ++x) {
        const float alpha = part * float(line[x] >> 24);
        sums[x][0] += alpha * float(line[x] & 0xFF);
        sums[x][1] += alpha * float(line[x] >> 8 & 0xFF);
        sums[x][2] += alpha * float(line[x] >> 16 & 0xFF);
        sums[x][3] += alpha;
    }
}

inline void addPixel(PixelSum &sum, const PixelSum &pixel, float part)
{
    for (int channel = 0; channel < 4; ++channel)
        sum[channel] += part * pixel[channel];
}

/// The mean colour of what was added.
inline QRgb colorOf(const PixelSum &sum, int alpha)
{
    const float share = sum[3] > 0 ? 1 / sum[3] : 0;
    return qRgba(int(sum[2] * share + 0.5F), int(sum[1] * share + 0.5F), int(sum[0] * share + 0.5F), alpha);
}

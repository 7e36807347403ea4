#pragma once

#include <QImage>

/// Paler pixels than this give no bead.
constexpr int leastAlpha = 16;

/// Calls visit(color) for the visible pixels of a picture in ARGB32, row by row; with a step above 1 only for those of
/// every so many columns and rows.
template <class Visit> void visitVisiblePixels(const QImage &picture, int step, Visit visit)
{
    for (int y = 0; y < picture.height(); y += step) {
        const auto *line = reinterpret_cast<const QRgb *>(picture.constScanLine(y));
        for (int x = 0; x < picture.width(); x += step) {
            if (qAlpha(line[x]) >= leastAlpha)
                visit(line[x] | 0xFF000000);
        }
    }
}

#pragma once

#include "conversion/extractor/CellGrid.h"
#include "conversion/picture/PixelSums.h"
#include "core/tasks/ParallelFor.h"

/// How many pixels of a fine picture lie along each side of a cell.
constexpr int finePixels = 8;

/// What is thinner than a bead.
struct ThinLines {
    /// How strongly each fine pixel stands out from both sides of its line; 0 where there is none.
    Grid<uchar> pixels;
    /// The number of the line that each cell shows, one bead wide and without gaps; 0 where there is none.
    std::vector<int> cells;

    bool isLine(int x, int y) const { return pixels[y * pixels.columns + x] > 0; }
};

/// A picture with a value for each pixel of another one.
template <class ValueOf> Grid<uchar> valuesOf(const QImage &image, ValueOf valueOf)
{
    Grid<uchar> values(image.width(), image.height());
    parallelFor(image.height(), [&](int y) {
        std::transform(pixelsOf(image, y), pixelsOf(image, y) + image.width(), &values[y * image.width()],
                       [&](QRgb color) { return uchar(valueOf(color)); });
    });
    return values;
}

/// Finds the lines in a fine picture, where a line has higher values than what lies beside it.
ThinLines traceLines(const Grid<uchar> &picture);

#pragma once

#include <QImage>
#include <optional>

/// A picture whose cells are places in a palette of at most 256 colours, row by row.
struct ReducedColors {
    QList<QRgb> palette;
    /// The place that stands for no colour, if the picture has holes.
    std::optional<int> transparent;
    QList<uchar> cells;
};

/// Where the alpha is below half, the picture has a hole; elsewhere the alpha is dropped. The format is ARGB32.
ReducedColors reduceColors(const QImage &picture);

#pragma once

#include "canvas/view/CanvasLines.h"

#include <functional>

class LineStrip;

/// Draws lines across a board, along both of its sides, as far as they can be seen. The function gets a strip, the
/// place of the board's first border in it and the numbers of the first and the last border in sight.
QList<ViewPicture> drawAcross(QSize board, const ViewPlace &place, QSizeF view, double pixelRatio,
                              const std::function<void(LineStrip &, double origin, int first, int last)> &draw);

/// A line inside the edges of a cell, measured in cells: how far its middle is from them, and how thick it is.
struct CellFrame {
    double inset;
    double width;
    QRgb color;
};

/// The cells that are in sight, all filled alike and with the same frames. A picture of the board that is transparent
/// where a cell stands out lies above: so thousands of outlines cost no more than one.
QList<ViewPicture> outlinedCells(QSize board, QRgb fill, const QList<CellFrame> &frames, const ViewPlace &place,
                                 QSizeF view, double pixelRatio);

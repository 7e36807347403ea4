/*
 * Works out which cells a brush touches, as plain geometry. Nothing is clipped here, so callers
 * must cut the results to where they may draw.
 */
#include "BrushPath.h"

QList<QPoint> lineCells(QPoint from, QPoint to)
{
    const int width = std::abs(to.x() - from.x());
    const int height = std::abs(to.y() - from.y());
    const int stepX = from.x() < to.x() ? 1 : -1;
    const int stepY = from.y() < to.y() ? 1 : -1;
    int error = width - height;
    QList<QPoint> cells{from};
    while (from != to) {
        // Both tests use this one value, so a pass may step both ways at once. From (0, 0) to (3,
        // 1) the cells are (0, 0), (1, 0), (2, 1) and (3, 1).
        const int doubled = 2 * error;
        if (doubled > -height) {
            error -= height;
            from.rx() += stepX;
        }
        if (doubled < width) {
            error += width;
            from.ry() += stepY;
        }
        cells += from;
    }
    return cells;
}

QRect brushFootprint(QPoint cell, int size)
{
    // Size 4 reaches 1 back and 2 ahead.
    const int reach = (size - 1) / 2;
    return {cell.x() - reach, cell.y() - reach, size, size};
}

QList<QRect> withMirrorImages(const QRect &cells, SymmetryMode symmetry, QSize canvas)
{
    QList<QRect> all{cells};
    const bool isSideways = symmetry == SymmetryMode::horizontal || symmetry == SymmetryMode::both;
    const bool isUpright = symmetry == SymmetryMode::vertical || symmetry == SymmetryMode::both;
    // On a canvas 10 wide, columns 2 to 4 become 5 to 7.
    if (isSideways)
        all += {canvas.width() - 1 - cells.right(), cells.top(), cells.width(), cells.height()};
    if (isUpright) {
        // Goes through a copy, as the list grows meanwhile. With both directions this makes four
        // rectangles.
        for (const QRect &each : QList(all))
            all += {each.left(), canvas.height() - 1 - each.bottom(), each.width(), each.height()};
    }
    return all;
}

/*
 * Clears the background with a flood fill that starts at the border cells and spreads to the four
 * neighbours, so white areas enclosed by the motif stay.
 */
#include "EdgeBackground.h"

static bool isBackground(QRgb cell)
{
    const auto [darkest, brightest] = std::minmax({qRed(cell), qGreen(cell), qBlue(cell)});
    // (240, 238, 235) is near enough to white; (255, 255, 240) is not, as its channels differ by
    // 15.
    return qAlpha(cell) < 250 || (darkest > 231 && brightest - darkest < 13);
}

std::optional<QImage> removeEdgeBackground(const QImage &cells)
{
    QImage motif = cells;
    QImage isRemoved(cells.size(), QImage::Format_Grayscale8);
    isRemoved.fill(0u);
    QList<QPoint> removed;
    const auto visit = [&](int x, int y) {
        if (!cells.valid(x, y) || isRemoved.constScanLine(y)[x] || !isBackground(cells.pixel(x, y)))
            return;
        // Marked on entry, so that no cell is queued twice.
        isRemoved.scanLine(y)[x] = 1;
        removed += {x, y};
    };
    for (int x = 0; x < cells.width(); ++x) {
        visit(x, 0);
        visit(x, cells.height() - 1);
    }
    for (int y = 0; y < cells.height(); ++y) {
        visit(0, y);
        visit(cells.width() - 1, y);
    }
    // The list grows during the loop, hence the index and the copied point.
    for (qsizetype i = 0; i < removed.size(); ++i) {
        const QPoint cell = removed[i];
        motif.setPixel(cell, 0);
        visit(cell.x() - 1, cell.y());
        visit(cell.x() + 1, cell.y());
        visit(cell.x(), cell.y() - 1);
        visit(cell.x(), cell.y() + 1);
    }

    const double all = double(cells.width()) * cells.height();
    if (double(removed.size()) < 0.06 * all || double(removed.size()) >= all)
        return std::nullopt;
    return motif;
}

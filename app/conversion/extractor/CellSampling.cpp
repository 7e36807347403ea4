#include "CellSampling.h"

#include "conversion/extractor/DrawingSampling.h"
#include "conversion/extractor/EvenColor.h"
#include "conversion/extractor/LineTracing.h"
#include "conversion/extractor/Paper.h"
#include "conversion/picture/AreaResize.h"
#include "conversion/picture/PixelSums.h"
#include "conversion/picture/SeeThrough.h"
#include "core/tasks/ParallelFor.h"

namespace {

/// The mean with the cells around it, the nearer ones counting more.
QRgb blurredAt(const QImage &cells, int x, int y)
{
    PixelSum sum{};
    for (int row = std::max(y - 1, 0); row <= std::min(y + 1, cells.height() - 1); ++row) {
        for (int column = std::max(x - 1, 0); column <= std::min(x + 1, cells.width() - 1); ++column) {
            const QRgb color = pixelsOf(cells, row)[column];
            const float part = float((row == y ? 2 : 1) * (column == x ? 2 : 1)) * float(qAlpha(color));
            addPixel(sum, {float(qBlue(color)), float(qGreen(color)), float(qRed(color)), 1}, part);
        }
    }
    return colorOf(sum, 255);
}

/// The cells with what is thinner than a bead in front of nothing, such as the legs of a bird.
std::vector<int> thinParts(const QImage &image, const QImage &cells)
{
    const auto alphaOf = [](QRgb color) { return qAlpha(color); };
    const Grid<uchar> cover = valuesOf(cells, alphaOf);
    if (std::ranges::all_of(cover.cells, [](uchar alpha) { return alpha == 255; }))
        return std::vector<int>(cover.cells.size());
    return traceLines(valuesOf(resizeByArea(image, cells.size() * finePixels), alphaOf)).cells;
}

/// Where lines are crowded, beads in the colour of the ink would fill up what lies between them. So each shows how much
/// there is of it, as on paper.
void thinInk(QImage &cells, const std::vector<int> &thin)
{
    constexpr int leastInk = 128; // a single line stays clear
    for (int y = 0; y < cells.height(); ++y) {
        for (int x = 0; x < cells.width(); ++x) {
            const QRgb color = cells.pixel(x, y);
            const QRgb ink = (color & 0xFFFFFF) | QRgb(std::max(qAlpha(color), leastInk)) << 24;
            if (thin[y * cells.width() + x])
                cells.setPixel(x, y, (onPaper(ink) & 0xFFFFFF) | (color & 0xFF000000));
        }
    }
}

void takeMeans(CellGrid &grid, const QImage &image, bool isDrawn, double sharpness)
{
    QImage cells = resizeByArea(image, {grid.columns, grid.rows});
    const std::vector<int> thin = thinParts(image, cells);
    if (isDrawn)
        thinInk(cells, thin);
    parallelFor(grid.rows, [&](int y) {
        for (int x = 0; x < grid.columns; ++x) {
            const QRgb color = pixelsOf(cells, y)[x];
            const int place = y * grid.columns + x;
            ExtractCell &cell = grid[place];
            cell = {};
            if (float(qAlpha(color)) < 255 * (thin[place] ? 0.1F : leastCover))
                continue;
            const QRgb around = blurredAt(cells, x, y);
            const auto sharpened = [&](int own, int other) {
                return std::clamp(int(std::lround(own + sharpness * (own - other))), 0, 255);
            };
            cell.empty = false;
            cell.color = qRgb(sharpened(qRed(color), qRed(around)), sharpened(qGreen(color), qGreen(around)),
                              sharpened(qBlue(color), qBlue(around)));
        }
    });
}

void markDetails(CellGrid &grid)
{
    parallelFor(grid.rows, [&](int row) {
        for (int place = row * grid.columns, end = place + grid.columns; place < end; ++place) {
            ExtractCell &cell = grid[place];
            grid.visitSides(place, [&](int beside) {
                if (!cell.empty && !grid[beside].empty && cie76(cell.look, grid[beside].look) > 12)
                    cell.isDetail = true;
            });
        }
    });
}

} // namespace

CellGrid buildCellGrid(const QImage &image, int columns, int rows, bool isDrawn, double sharpness)
{
    CellGrid grid(columns, rows);
    if (!isDrawn || !takeMainColors(grid, image))
        takeMeans(grid, image, isDrawn, sharpness);
    parallelFor(rows, [&](int row) {
        for (int place = row * columns, end = place + columns; place < end; ++place)
            grid[place].look = evenColor(grid[place].color);
    });
    if (isDrawn)
        evenPaper(grid);
    markDetails(grid);
    return grid;
}

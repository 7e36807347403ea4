#include "CellSampling.h"

#include "conversion/ColorMeans.h"
#include "conversion/extractor/EvenColor.h"
#include "conversion/extractor/ImageMeasures.h"
#include "conversion/picture/AreaResize.h"
#include "conversion/picture/PixelSums.h"
#include "core/tasks/ParallelFor.h"

#include <span>

static const QRgb *lineOf(const QImage &image, int y) { return reinterpret_cast<const QRgb *>(image.constScanLine(y)); }

namespace {

/// Below this alpha, a fifth of the whole, a cell stays empty.
constexpr int leastCover = 51;

/// The mean with the cells around it, the nearer ones counting more.
QRgb blurredAt(const QImage &cells, int x, int y)
{
    PixelSum sum{};
    for (int row = std::max(y - 1, 0); row <= std::min(y + 1, cells.height() - 1); ++row) {
        for (int column = std::max(x - 1, 0); column <= std::min(x + 1, cells.width() - 1); ++column) {
            const QRgb color = lineOf(cells, row)[column];
            const float part = float((row == y ? 2 : 1) * (column == x ? 2 : 1)) * float(qAlpha(color));
            addPixel(sum, {float(qBlue(color)), float(qGreen(color)), float(qRed(color)), 1}, part);
        }
    }
    return colorOf(sum, 255);
}

void takeMeans(CellGrid &grid, const QImage &image, double sharpness)
{
    const QImage cells = resizeByArea(image, {grid.columns, grid.rows});
    parallelFor(grid.rows, [&](int y) {
        for (int x = 0; x < grid.columns; ++x) {
            const QRgb color = lineOf(cells, y)[x];
            if (qAlpha(color) < leastCover)
                continue;
            const QRgb around = blurredAt(cells, x, y);
            const auto sharpened = [&](int own, int other) {
                return std::clamp(int(std::lround(own + sharpness * (own - other))), 0, 255);
            };
            ExtractCell &cell = grid[y * grid.columns + x];
            cell.empty = false;
            cell.color = qRgb(sharpened(qRed(color), qRed(around)), sharpened(qGreen(color), qGreen(around)),
                              sharpened(qBlue(color), qBlue(around)));
        }
    });
}

/// Looks at 25 pixels under one cell.
class CellSample {
public:
    void add(QRgb color)
    {
        if (qAlpha(color) < 32)
            return;
        m_all.add(color);
        const QRgb key = color & 0xFFF0F0F0;
        int group = 0;
        while (group < m_groupCount && m_groups[group].key != key)
            ++group;
        if (group == m_groupCount)
            m_groups[m_groupCount++].key = key;
        m_groups[group].sum.add(color);
    }

    ExtractCell cell() const
    {
        if (m_all.count < 5)
            return {};
        const std::span groups(m_groups.data(), m_groupCount);
        const auto main = std::ranges::max_element(groups, {}, [](const Group &group) { return group.sum.count; });
        // A line that fills a good part of the cell counts more than what it borders, else it would have gaps.
        RgbSum line;
        for (const Group &group : groups) {
            if (lumaOf(group.key) < lumaOf(main->key) - 80)
                line.add(group.sum);
        }
        const auto fills = [&](const RgbSum &sum, double part) {
            return double(sum.count) >= part * double(m_all.count);
        };
        const RgbSum &shown = fills(line, 0.4) ? line : fills(main->sum, 0.35) ? main->sum : m_all;
        return {.color = shown.mean(), .empty = false};
    }

private:
    struct Group {
        QRgb key = 0;
        RgbSum sum;
    };
    std::array<Group, 25> m_groups;
    int m_groupCount = 0;
    RgbSum m_all;
};

/// The five pixels that are looked at along one side of a cell.
std::array<int, 5> samplePlaces(int cell, int cells, int pixels)
{
    std::array<int, 5> places;
    for (int i = 0; i < 5; ++i)
        places[i] = std::min(int((cell + (i + 0.5) / 5) * pixels / cells), pixels - 1);
    return places;
}

void takeMainColors(CellGrid &grid, const QImage &image)
{
    std::vector<std::array<int, 5>> places;
    for (int column = 0; column < grid.columns; ++column)
        places.push_back(samplePlaces(column, grid.columns, image.width()));
    parallelFor(grid.rows, [&](int row) {
        for (int column = 0; column < grid.columns; ++column) {
            CellSample sample;
            for (const int y : samplePlaces(row, grid.rows, image.height())) {
                for (const int x : places[column])
                    sample.add(lineOf(image, y)[x]);
            }
            grid[row * grid.columns + column] = sample.cell();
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
    if (isDrawn)
        takeMainColors(grid, image);
    else
        takeMeans(grid, image, sharpness);
    parallelFor(rows, [&](int row) {
        for (int place = row * columns, end = place + columns; place < end; ++place)
            grid[place].look = evenColor(grid[place].color);
    });
    markDetails(grid);
    return grid;
}

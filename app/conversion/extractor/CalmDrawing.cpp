/*
 * Removes grain and blurred edges from a picture with many colours, and returns one with few
 * colours as it is. The pixels become cells with a look, which are smoothed, searched for outlines
 * and then sharpened. The outlines are found once, after the smoothing, and steer both later
 * steps: they are darkened along their length and then kept from being blended or widened. The
 * transparency of the original is put back at the end.
 */
#include "CalmDrawing.h"

#include "conversion/ColorMeans.h"
#include "conversion/extractor/CellGrid.h"
#include "conversion/extractor/EvenColor.h"
#include "core/tasks/ParallelFor.h"

#include <QSet>

namespace {

/// More than anybody chooses by hand.
constexpr int manyColors = 64;
/// What differs more is no grain.
constexpr double mostGrain = 14;

bool hasManyColors(const QImage &image)
{
    QSet<QRgb> colors;
    for (int y = 0; y < image.height(); ++y) {
        for (int x = 0; x < image.width(); ++x) {
            // The alpha value is part of the colour here, so the same colour at two opacities
            // counts twice.
            colors += image.pixel(x, y);
            if (colors.size() > manyColors)
                return true;
        }
    }
    return false;
}

CellGrid cellsOf(const QImage &image)
{
    CellGrid cells(image.width(), image.height());
    for (int place = 0; place < cells.count(); ++place) {
        const QRgb color = image.pixel(place % cells.columns, place / cells.columns);
        cells[place].color = color | 0xFF000000;
        cells[place].look = evenColor(color);
        // Faint pixels still count as cells; just the fully transparent ones are left out.
        cells[place].empty = qAlpha(color) == 0;
    }
    return cells;
}

/// Changes every cell by what the cells were before.
template <class Change> void changeAll(CellGrid &cells, Change change)
{
    // Rows run in parallel, so the change reads this copy and writes its own cell. Otherwise the
    // result would depend on which row came first.
    const CellGrid before = cells;
    parallelFor(cells.rows, [&](int row) {
        for (int place = row * cells.columns, end = place + cells.columns; place < end; ++place) {
            if (!before[place].empty)
                change(before, place, cells[place]);
        }
    });
}

/// By how much neighbours usually differ.
double grainOf(const CellGrid &cells)
{
    std::vector<double> differences;
    for (int place = 0; place < cells.count(); ++place) {
        // Looking right and down meets each pair once. In a grid of 10 columns, place 10 follows
        // place 9 but starts the next row, so it is no neighbour.
        for (const int other : {place + 1, place + cells.columns}) {
            const bool isBeside = other < cells.count() && (other != place + 1 || other % cells.columns != 0);
            if (isBeside && !cells[place].empty && !cells[other].empty)
                differences.push_back(cie76(cells[place].look, cells[other].look));
        }
    }
    if (differences.empty())
        return 0;
    // The median, so a few hard edges in a mostly even drawing do not pass for grain. Finding it
    // needs no full sort.
    const auto middle = differences.begin() + differences.size() / 2;
    std::ranges::nth_element(differences, middle);
    return *middle;
}

/// Each cell takes the mean of those around it that belong to its area.
void smooth(CellGrid &cells, double grain)
{
    constexpr int reach = 2;
    changeAll(cells, [&](const CellGrid &before, int place, ExtractCell &cell) {
        RgbSum sum;
        const int x = place % before.columns;
        const int y = place / before.columns;
        for (int row = std::max(y - reach, 0); row <= std::min(y + reach, before.rows - 1); ++row) {
            for (int column = std::max(x - reach, 0); column <= std::min(x + reach, before.columns - 1); ++column) {
                const ExtractCell &other = before[row * before.columns + column];
                // A cell differs by 0 from itself and so is always in the sum, even with a grain
                // of 0. The mean is never taken of nothing.
                if (!other.empty && cie76(before[place].look, other.look) <= grain)
                    sum.add(other.color);
            }
        }
        cell.color = sum.mean();
        // The next pass compares looks, so the look must follow the new colour.
        cell.look = evenColor(cell.color);
    });
}

/// The cells of outlines: darker than what lies on two opposite sides, which are different areas. So no eye is one.
std::vector<bool> findOutlines(const CellGrid &cells)
{
    constexpr double leastDepth = 6;
    constexpr double leastContrast = 12;
    std::vector<bool> isLine(cells.cells.size());
    for (int place = 0; place < cells.count(); ++place) {
        if (cells[place].empty)
            continue;
        std::array<int, 8> areas;
        areas.fill(-1);
        for (int direction = 0; direction < 8; ++direction) {
            cells.walk(place, direction, 2, [&](int other) {
                const bool isLighter =
                    !cells[other].empty && cells[other].look.lightness > cells[place].look.lightness + leastDepth;
                // Each cell visited overwrites the find before it. A direction counts if the last
                // one was lighter, and that cell stands for the area there.
                areas[direction] = isLighter ? other : -1;
                return isLighter;
            });
        }
        for (int direction = 0; direction < 4; ++direction) {
            const int one = areas[direction];
            const int other = areas[direction + 4];
            // A dark spot within one even area has like colours on both sides and is passed over.
            if (one >= 0 && other >= 0 && cie76(cells[one].look, cells[other].look) > leastContrast)
                isLine[place] = true;
        }
    }
    return isLine;
}

/// A line between two rows of cells is pale in both. It takes the colour that it has where it is darkest.
void strengthenLines(CellGrid &cells, const std::vector<bool> &isLine)
{
    constexpr int reach = 12;
    // A round carries a dark colour one cell further, so it can spread 12 cells along a line.
    for (int round = 0; round < reach; ++round) {
        changeAll(cells, [&](const CellGrid &before, int place, ExtractCell &cell) {
            if (!isLine[place])
                return;
            before.visitAround(place, [&](int, int other) {
                // Compares with the cell as changed so far, so the darkest neighbour wins whatever
                // the order of the visit.
                if (isLine[other] && before[other].look.lightness < cell.look.lightness)
                    cell = before[other];
            });
        });
    }
}

/// Where two areas meet, each cell goes to the one that it shows more of.
void sharpen(CellGrid &cells, const std::vector<bool> &isLine)
{
    constexpr double leastContrast = 20;
    changeAll(cells, [&](const CellGrid &before, int place, ExtractCell &cell) {
        std::array<int, 8> around;
        around.fill(-1);
        int alike = 0;
        before.visitAround(place, [&](int direction, int other) {
            if (before[other].empty)
                return;
            around[direction] = other;
            alike += cie76(before[place].look, before[other].look) < 5;
        });
        // With three or more like neighbours the cell is no mere mixture at an edge.
        if (alike > 2 || isLine[place])
            return; // an area of its own
        double most = leastContrast;
        for (int direction = 0; direction < 4; ++direction) {
            const int one = around[direction];
            const int other = around[direction + 4];
            if (one < 0 || other < 0)
                continue;
            const double contrast = cie76(before[one].look, before[other].look);
            const double toOne = cie76(before[place].look, before[one].look);
            const double toOther = cie76(before[place].look, before[other].look);
            // The cell must lie roughly between the two sides. At a contrast of 30, distances of
            // 10 and 24 pass, but 20 and 25 do not. Of several directions the one with most
            // contrast decides.
            if (contrast > most && toOne + toOther < 1.2 * contrast) {
                most = contrast;
                const auto pull = [&](int side) { return isLine[side] ? 2.0 : 1.0; }; // lines are to stay thin
                // A line at distance 12 counts as 24 and loses to an area at 20, though it is
                // nearer.
                cell = before[toOne * pull(one) < toOther * pull(other) ? one : other];
            }
        }
    });
}

} // namespace

QImage calmDrawing(const QImage &image)
{
    if (!hasManyColors(image))
        return image;
    CellGrid cells = cellsOf(image);
    // A usual difference of 2 gives a limit of 6; one of 6 would give 18 and is held at 14.
    const double grain = std::min(3 * grainOf(cells), mostGrain);
    // The limit narrows from pass to pass, as from 6 to 4.2 and 3, so that areas already evened
    // out do not run into each other.
    for (const double part : {1.0, 0.7, 0.5})
        smooth(cells, part * grain);
    const std::vector<bool> isLine = findOutlines(cells);
    strengthenLines(cells, isLine);
    sharpen(cells, isLine);
    QImage calm = image;
    for (int place = 0; place < cells.count(); ++place) {
        const int x = place % cells.columns;
        const int y = place / cells.columns;
        const int alpha = qAlpha(image.pixel(x, y));
        // The cells hold opaque colours, so the alpha value has to come from the original pixel.
        calm.setPixel(x, y, (cells[place].color & 0x00FFFFFF) | QRgb(alpha) << 24);
    }
    return calm;
}

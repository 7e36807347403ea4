#include "Paper.h"

#include "conversion/ColorMeans.h"
#include "conversion/extractor/EvenColor.h"

namespace {

/// So far it is seen on both sides of a line.
constexpr int reach = 3;

/// The pale area whose colour changes only slowly, if there is little else between the lines.
std::vector<int> findPaper(const CellGrid &grid)
{
    const auto betweenLines =
        std::ranges::count_if(grid.cells, [](const ExtractCell &cell) { return !cell.empty && !cell.isLine; });
    const auto isPale = [&](int place) {
        const ExtractCell &cell = grid[place];
        return !cell.empty && !cell.isLine && cell.look.lightness > 55 && chromaOf(cell.look) < 16;
    };
    const auto visitLike = [&](int place, auto visit) {
        for (int distance = 1; distance <= reach; ++distance) {
            const auto compare = [&](int other) {
                if (cie76(grid[place].look, grid[other].look) < 1.5 * distance)
                    visit(other);
            };
            grid.visitSides(place, compare, distance);
        }
    };
    std::vector<bool> visited(grid.cells.size());
    for (int first = 0; first < grid.count(); ++first) {
        if (visited[first] || !isPale(first))
            continue;
        std::vector<int> area = grid.takeRegion(first, visited, isPale, visitLike);
        if (double(area.size()) > 0.8 * double(betweenLines))
            return area;
    }
    return {};
}

} // namespace

void evenPaper(CellGrid &grid)
{
    const std::vector<int> paper = findPaper(grid);
    if (paper.empty())
        return;

    RgbSum all;
    for (const int place : paper)
        all.add(grid[place].color);
    const QRgb color = all.mean();

    // The light falls on what lies between, too.
    std::vector<RgbSum> lights(grid.cells.size());
    for (const int place : paper) {
        for (int distance = 1; distance <= reach; ++distance)
            grid.visitSides(
                place, [&](int other) { lights[other].add(grid[place].color); }, distance);
    }
    for (int place = 0; place < grid.count(); ++place) {
        if (lights[place].count == 0)
            continue;
        const QRgb light = lights[place].mean();
        const auto evened = [&](auto channelOf) {
            return std::clamp(channelOf(grid[place].color) + channelOf(color) - channelOf(light), 0, 255);
        };
        grid[place].color = qRgb(evened(qRed), evened(qGreen), evened(qBlue));
    }
    for (const int place : paper)
        grid[place].color = color;
    for (ExtractCell &cell : grid.cells)
        cell.look = evenColor(cell.color);
}

#include "SmallShapes.h"

#include "conversion/extractor/DrawnAreas.h"
#include "conversion/extractor/EvenColor.h"
#include "conversion/extractor/LineTracing.h"

#include <map>

namespace {

/// A line with fewer pixels in the cells that it crosses is a hairline, and one with more is a shape.
constexpr int leastLine = 12;
constexpr int leastShape = 24;
constexpr int halfCell = finePixels * finePixels / 2;
/// Colours that differ less look the same from afar.
constexpr double leastDifference = 15;

QRect pixelsUnder(const CellGrid &grid, int place, int margin = 0)
{
    const QRect cell(place % grid.columns * finePixels, place / grid.columns * finePixels, finePixels, finePixels);
    return cell.adjusted(-margin, -margin, margin, margin);
}

void takeArea(ExtractCell &cell, const DrawnAreas::Part &part)
{
    cell.line = 0;
    cell.empty = part.area == DrawnAreas::clear;
    cell.color = part.color;
}

/// How many pixels of a cell have the colour of its line, and not one mixed with the ground.
int linePixels(const QImage &fine, const QRect &cell, const Lab &line)
{
    int count = 0;
    for (int y = cell.top(); y <= cell.bottom(); ++y) {
        for (int x = cell.left(); x <= cell.right(); ++x) {
            const QRgb color = pixelsOf(fine, y)[x];
            count += qAlpha(color) > 200 && cie76(evenColor(color), line) < leastDifference;
        }
    }
    return count;
}

/// What a cell and the pixels around it show beside the line that crosses it.
std::vector<DrawnAreas::Part> areasBeside(const CellGrid &grid, const DrawnAreas &areas, int place, const Lab &line,
                                          int margin)
{
    std::vector<DrawnAreas::Part> parts = areas.in(pixelsUnder(grid, place, margin));
    std::erase_if(parts, [&](const auto &part) { return cie76(part.look, line) < 20; });
    return parts;
}

/// A cell with a line between two areas that differ anyway.
struct Outline {
    int place;
    Lab line;
    /// How many of its pixels have the colour of the line.
    int pixels;
    /// What the cell shows without the line.
    DrawnAreas::Part area;
};

std::vector<Outline> findOutlines(const CellGrid &grid, const QImage &fine, const DrawnAreas &areas)
{
    std::vector<Outline> outlines;
    for (int place = 0; place < grid.count(); ++place) {
        if (!grid[place].line)
            continue;
        const Lab line = evenColor(grid[place].color);
        const auto around = areasBeside(grid, areas, place, line, finePixels / 2);
        const auto differs = [&](const auto &part) {
            return part.size >= 2 * finePixels && cie76(part.look, around[0].look) > leastDifference;
        };
        if (std::ranges::none_of(around, differs))
            continue;
        const auto below = areasBeside(grid, areas, place, line, 0);
        outlines.push_back(
            {place, line, linePixels(fine, pixelsUnder(grid, place), line), (below.empty() ? around : below)[0]});
    }
    return outlines;
}

/// What a figure stands on. Where it is cut out, that is nothing.
class Ground {
public:
    Ground(const CellGrid &grid, const DrawnAreas &areas)
    {
        const auto above = areas.in({0, 0, grid.columns * finePixels, finePixels});
        if (!above.empty())
            m_part = above[0];
    }

    bool has(const DrawnAreas::Part &part) const { return part.area == m_part.area || has(part.look); }
    bool has(const Lab &look) const
    {
        return m_part.area != DrawnAreas::clear && cie76(look, m_part.look) <= leastDifference;
    }

private:
    DrawnAreas::Part m_part{};
};

/// Whether the outlines of a small figure leave too little of its colours, so that its arms would be all outline.
bool coverTheFigure(const CellGrid &grid, const DrawnAreas &areas, const std::vector<Outline> &outlines)
{
    const Ground ground(grid, areas);
    const auto isFigure = [&](const ExtractCell &cell) {
        return !cell.empty && !cell.line && !ground.has(evenColor(cell.color));
    };
    return 3 * qsizetype(outlines.size()) > 2 * std::ranges::count_if(grid.cells, isFigure);
}

/// Shows what a line covers of a figure. An antenna is nothing but its line, and stays.
void uncoverFigure(CellGrid &grid, const DrawnAreas &areas, const Ground &ground, int place, const Lab &line)
{
    std::vector<DrawnAreas::Part> figure = areasBeside(grid, areas, place, line, finePixels);
    std::erase_if(figure, [&](const auto &part) { return ground.has(part); });
    if (!figure.empty())
        takeArea(grid[place], figure[0]);
}

/// Leaves out the lines that mostly are outlines, as a whole, and tells whether there was one. The others stay, as
/// between a white coat and white paper: half an outline looks like a mistake. Cells with more pixels show a shape.
bool leaveOutLines(CellGrid &grid, const QImage &fine, const DrawnAreas &areas, const std::vector<Outline> &outlines,
                   int mostPixels)
{
    const Ground ground(grid, areas);
    std::map<int, std::vector<int>> lines;
    for (int place = 0; place < grid.count(); ++place) {
        if (grid[place].line)
            lines[grid[place].line].push_back(place);
    }
    std::vector<const Outline *> outlineAt(grid.cells.size());
    for (const Outline &outline : outlines)
        outlineAt[outline.place] = &outline;
    bool isLeftOut = false;
    std::vector<bool> visited(grid.cells.size());
    for (const Outline &outline : outlines) {
        if (visited[outline.place] || outline.pixels > mostPixels)
            continue;
        const auto shows = [&](int place, double mostDifferent, int most) {
            return !visited[place] && !grid[place].empty
                && cie76(evenColor(grid[place].color), outline.line) < mostDifferent
                && linePixels(fine, pixelsUnder(grid, place), outline.line) <= most;
        };
        // Others may hang together with it, such as the stripes of the ground.
        std::vector<int> line;
        std::ranges::copy_if(lines[grid[outline.place].line], std::back_inserter(line),
                             [&](int place) { return shows(place, 2 * leastDifference, mostPixels); });
        for (const int place : line)
            visited[place] = true;
        const auto outlined = std::ranges::count_if(line, [&](int place) { return outlineAt[place] != nullptr; });
        if (2 * outlined < qsizetype(line.size()))
            continue;
        isLeftOut = true;
        // Beside a bold line lie cells that show some of it, too.
        for (size_t crossed = line.size(), i = 0; i < crossed; ++i) {
            grid.visitAround(line[i], [&](int, int beside) {
                if (grid[beside].line == 0 && shows(beside, leastDifference, std::min(mostPixels, halfCell))) {
                    visited[beside] = true;
                    line.push_back(beside);
                }
            });
        }
        for (const int place : line) {
            if (outlineAt[place])
                takeArea(grid[place], outlineAt[place]->area);
            else
                uncoverFigure(grid, areas, ground, place, outline.line);
        }
    }
    return isLeftOut;
}

void leaveOutOutlines(CellGrid &grid, const QImage &fine, const DrawnAreas &areas)
{
    std::vector<Outline> outlines = findOutlines(grid, fine, areas);
    const auto countFrom = [&](int pixels) {
        return std::ranges::count_if(outlines, [&](const Outline &outline) { return outline.pixels >= pixels; });
    };
    const auto all = qsizetype(outlines.size());
    const bool areHairlines = 2 * countFrom(leastLine) < all - countFrom(leastShape);
    const bool areBold = 2 * countFrom(halfCell) >= all;
    grid.hasRoomForLines = !areHairlines && !coverTheFigure(grid, areas, outlines);
    if (!areHairlines && (areBold || grid.hasRoomForLines))
        return;
    // The rim of a wing looks like a light line between dark ones, but is no outline.
    std::erase_if(outlines, [&](const Outline &outline) {
        bool isBetween = false;
        grid.visitAround(outline.place, [&](int, int beside) {
            isBetween = isBetween || (grid[outline.place].line < 0 && grid[beside].line > 0);
        });
        return isBetween;
    });
    const bool isLeftOut =
        leaveOutLines(grid, fine, areas, outlines, areHairlines ? leastShape - 1 : finePixels * finePixels);
    grid.hasRoomForLines = areHairlines && !isLeftOut;
}

void showDots(CellGrid &grid, const DrawnAreas &areas)
{
    for (int area = 0; area < int(areas.all().size()); ++area) {
        const auto &[color, look, size, first] = areas.all()[area];
        if (area == DrawnAreas::clear || size > finePixels * finePixels)
            continue;
        // The cell that shows most of it is that of its first pixel, or beside that.
        const int width = grid.columns * finePixels;
        const int top = first / width / finePixels * grid.columns + first % width / finePixels;
        const auto sizeIn = [&, area = area](int place) {
            const auto parts = areas.in(pixelsUnder(grid, place));
            const auto own = std::ranges::find(parts, area, &DrawnAreas::Part::area);
            return own == parts.end() ? 0 : own->size;
        };
        const auto shows = [&, look = look](int place) {
            return !grid[place].empty && cie76(evenColor(grid[place].color), look) < leastDifference;
        };
        std::vector<int> places = {top};
        grid.visitAround(top, [&](int, int place) { places.push_back(place); });
        if (std::ranges::any_of(places, shows))
            continue;
        const int best = *std::ranges::max_element(places, {}, sizeIn);
        const auto around = areas.in(pixelsUnder(grid, best, finePixels));
        int others = -size;
        for (const auto &part : around)
            others += part.size;
        if (others > 3 * size && around[0].size > 0.9 * others)
            takeArea(grid[best], {area, size, color, look});
    }
}

} // namespace

void keepSmallShapes(CellGrid &grid, const QImage &fine)
{
    const DrawnAreas areas(fine);
    leaveOutOutlines(grid, fine, areas);
    showDots(grid, areas);
}

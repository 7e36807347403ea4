#include "SmallShapes.h"

#include "conversion/extractor/DrawnAreas.h"
#include "conversion/extractor/EvenColor.h"
#include "conversion/extractor/LineTracing.h"

namespace {

/// A line with fewer pixels in the cells that it crosses is a hairline, and one with more is a shape.
constexpr int leastLine = 12;
constexpr int leastShape = 24;
/// Colours that differ less look the same from afar.
constexpr double leastDifference = 15;

QRect pixelsUnder(const CellGrid &grid, int place, int margin = 0)
{
    const QRect cell(place % grid.columns * finePixels, place / grid.columns * finePixels, finePixels, finePixels);
    return cell.adjusted(-margin, -margin, margin, margin);
}

void takeArea(ExtractCell &cell, const DrawnAreas &areas, int area)
{
    cell.isLine = false;
    cell.empty = area == DrawnAreas::clear;
    cell.color = areas.all()[area].color;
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
    std::erase_if(parts, [&](const auto &part) { return cie76(areas.all()[part.area].look, line) < 20; });
    return parts;
}

/// A cell with a line between two areas that differ anyway.
struct Outline {
    int place;
    Lab line;
    /// How many of its pixels have the colour of the line.
    int pixels;
    /// What the cell shows without the line.
    int area;
};

std::vector<Outline> findOutlines(const CellGrid &grid, const QImage &fine, const DrawnAreas &areas)
{
    std::vector<Outline> outlines;
    for (int place = 0; place < grid.count(); ++place) {
        if (!grid[place].isLine)
            continue;
        const Lab line = evenColor(grid[place].color);
        const auto around = areasBeside(grid, areas, place, line, finePixels / 2);
        const auto differs = [&](const auto &part) {
            return part.size >= 2 * finePixels
                && cie76(areas.all()[part.area].look, areas.all()[around[0].area].look) > leastDifference;
        };
        if (std::ranges::none_of(around, differs))
            continue;
        const auto below = areasBeside(grid, areas, place, line, 0);
        outlines.push_back(
            {place, line, linePixels(fine, pixelsUnder(grid, place), line), (below.empty() ? around : below)[0].area});
    }
    return outlines;
}

/// Whether the outlines of a small figure leave too little of its colours, so that its arms would be all outline.
bool coverTheFigure(const CellGrid &grid, const DrawnAreas &areas, const std::vector<Outline> &outlines)
{
    // A figure stands on its ground, or has none if it is cut out.
    const auto above = areas.in({0, 0, grid.columns * finePixels, finePixels});
    const int ground = above.empty() ? DrawnAreas::clear : above[0].area;
    const auto isFigure = [&](const ExtractCell &cell) {
        return !cell.empty && !cell.isLine
            && (ground == DrawnAreas::clear
                || cie76(evenColor(cell.color), areas.all()[ground].look) > leastDifference);
    };
    return 3 * qsizetype(outlines.size()) > 2 * std::ranges::count_if(grid.cells, isFigure);
}

/// The cells that one line crosses.
std::vector<int> takeLine(const CellGrid &grid, int first, std::vector<bool> &visited)
{
    const Lab ink = evenColor(grid[first].color);
    return grid.takeLooseRegion(first, visited, [&](int place) {
        return grid[place].isLine && cie76(evenColor(grid[place].color), ink) < leastDifference;
    });
}

/// Keeps the outlines that belong to a line of which most must stay, as between a white coat and white paper: half an
/// outline looks like a mistake.
void keepWholeLines(std::vector<Outline> &outlines, const CellGrid &grid)
{
    std::vector<bool> isOutline(grid.cells.size());
    for (const Outline &outline : outlines)
        isOutline[outline.place] = true;
    std::vector<bool> stays(grid.cells.size());
    std::vector<bool> visited(grid.cells.size());
    for (const Outline &outline : outlines) {
        if (visited[outline.place])
            continue;
        const std::vector<int> line = takeLine(grid, outline.place, visited);
        const auto left = std::ranges::count_if(line, [&](int place) { return isOutline[place]; });
        for (const int place : line)
            stays[place] = 2 * left < qsizetype(line.size());
    }
    std::erase_if(outlines, [&](const Outline &outline) { return stays[outline.place]; });
}

/// Where left out lines met, or a hairline is faint, a cell or two may be left, which would look like dirt.
void leaveOutRemains(CellGrid &grid, const QImage &fine, const DrawnAreas &areas, const std::vector<Outline> &leftOut,
                     bool areHairlines)
{
    constexpr size_t mostRemains = 2;
    constexpr int leastEye = finePixels * finePixels * 3 / 4;
    std::vector<bool> isLeftOut(grid.cells.size());
    for (const Outline &outline : leftOut)
        isLeftOut[outline.place] = true;
    std::vector<bool> visited(grid.cells.size());
    for (int first = 0; first < grid.count(); ++first) {
        if (visited[first] || !grid[first].isLine)
            continue;
        const Lab ink = evenColor(grid[first].color);
        const std::vector<int> remains = takeLine(grid, first, visited);
        const auto isLikeIt = [&](const Outline &outline) { return cie76(outline.line, ink) < leastDifference; };
        if (remains.size() > mostRemains || std::ranges::none_of(leftOut, isLikeIt))
            continue;
        const auto isDirt = [&](int place) {
            const int pixels = linePixels(fine, pixelsUnder(grid, place), ink);
            bool touches = false;
            grid.visitAround(place, [&](int, int beside) { touches = touches || isLeftOut[beside]; });
            return pixels < (touches ? leastEye : areHairlines ? leastLine : 0);
        };
        if (!std::ranges::all_of(remains, isDirt))
            continue;
        for (const int place : remains) {
            const auto beside = areasBeside(grid, areas, place, ink, finePixels / 2);
            if (!beside.empty())
                takeArea(grid[place], areas, beside[0].area);
        }
    }
}

void leaveOutOutlines(CellGrid &grid, const QImage &fine, const DrawnAreas &areas)
{
    std::vector<Outline> outlines = findOutlines(grid, fine, areas);
    const auto countFrom = [&](int pixels) {
        return std::ranges::count_if(outlines, [&](const Outline &outline) { return outline.pixels >= pixels; });
    };
    const auto all = qsizetype(outlines.size());
    const bool areHairlines = 2 * countFrom(leastLine) < all - countFrom(leastShape);
    const bool areBold = 2 * countFrom(finePixels * finePixels / 2) >= all;
    grid.hasRoomForLines = !areHairlines && !coverTheFigure(grid, areas, outlines);
    if (!areHairlines && (areBold || grid.hasRoomForLines))
        return;
    if (areHairlines)
        std::erase_if(outlines, [](const Outline &outline) { return outline.pixels >= leastShape; });
    keepWholeLines(outlines, grid);
    grid.hasRoomForLines = areHairlines && outlines.empty();
    for (const Outline &outline : outlines)
        takeArea(grid[outline.place], areas, outline.area);
    leaveOutRemains(grid, fine, areas, outlines, areHairlines);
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
            takeArea(grid[best], areas, area);
    }
}

} // namespace

void keepSmallShapes(CellGrid &grid, const QImage &fine)
{
    const DrawnAreas areas(fine);
    leaveOutOutlines(grid, fine, areas);
    showDots(grid, areas);
}

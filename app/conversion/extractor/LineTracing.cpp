#include "LineTracing.h"

#include "core/tasks/ParallelFor.h"

#include <cmath>

namespace {

/// From this width on, in fine pixels, a line is an area like others.
constexpr int leastArea = 14;
/// A line is longer than this. All else are dots, such as those of a wall.
constexpr int longestDot = 15;
/// What stands out less is no line.
constexpr int leastContrast = 24;
constexpr int fullContrast = 56;
/// Where the strongest lines stand out less than the clear ones, all was drawn with a faint pen. Less than the faint
/// ones is the grain of paper, or left by JPEG.
constexpr int clearPen = 65;
constexpr int faintPen = 30;

/// Replaces each value by the least or the largest one of a square that begins with it, or ends with it.
template <class Choose> void spread(Grid<uchar> &picture, bool begins, Choose choose)
{
    constexpr int stripWidth = 128;
    const int width = picture.columns;
    const auto lineOf = [&](int y) { return picture.cells.data() + size_t(y) * width; };
    // Each step joins what the ones before have found.
    const auto visitSteps = [](auto join) {
        for (int found = 1, step; found < leastArea; found += step) {
            step = std::min(found, leastArea - found);
            join(step);
        }
    };
    parallelFor(picture.rows, [&](int y) {
        uchar *const line = lineOf(y);
        std::vector<uchar> old(width);
        visitSteps([&](int step) {
            std::copy_n(line, width, old.data());
            for (int x = 0; x < width - step; ++x)
                line[begins ? x : x + step] = choose(old[x], old[x + step]);
        });
    });
    parallelFor((width + stripWidth - 1) / stripWidth, [&](int strip) {
        const int end = std::min(width, (strip + 1) * stripWidth);
        visitSteps([&](int step) {
            for (int i = 0; i < picture.rows - step; ++i) {
                const int y = begins ? i : picture.rows - 1 - i;
                uchar *const line = lineOf(y);
                const uchar *const other = lineOf(begins ? y + step : y - step);
                for (int x = strip * stripWidth; x < end; ++x)
                    line[x] = choose(line[x], other[x]);
            }
        });
    });
}

/// The picture without all that is thinner than an area.
Grid<uchar> areasOf(const Grid<uchar> &picture)
{
    Grid<uchar> areas = picture;
    spread(areas, true, [](uchar a, uchar b) { return std::min(a, b); });
    spread(areas, false, [](uchar a, uchar b) { return std::max(a, b); });
    return areas;
}

/// Removes the dots, and tells which line takes most of each cell.
std::vector<int> findLines(Grid<uchar> &lines)
{
    const int columns = lines.columns / finePixels;
    std::vector<int> lineAt(size_t(columns) * (lines.rows / finePixels));
    std::vector<int> most(lineAt.size());
    std::vector<int> pixels(lineAt.size());
    int line = 0;
    std::vector<bool> visited(lines.cells.size());
    const auto belongs = [&](int place) { return lines[place] > 0; };
    for (int first = 0; first < lines.count(); ++first) {
        if (lines[first] == 0 || visited[first])
            continue;
        const std::vector<int> region = lines.takeLooseRegion(first, visited, belongs);
        const auto [left, right] = std::ranges::minmax(region, {}, [&](int place) { return place % lines.columns; });
        const int width = right % lines.columns - left % lines.columns;
        const int height = std::ranges::max(region) / lines.columns - first / lines.columns;
        if (std::max(width, height) < longestDot) {
            for (const int place : region)
                lines[place] = 0;
            continue;
        }
        ++line;
        const auto cellOf = [&](int place) {
            return place / lines.columns / finePixels * columns + place % lines.columns / finePixels;
        };
        for (const int place : region)
            ++pixels[cellOf(place)];
        for (const int place : region) {
            const int cell = cellOf(place);
            if (pixels[cell] > most[cell]) {
                most[cell] = pixels[cell];
                lineAt[cell] = line;
            }
            pixels[cell] = 0;
        }
    }
    return lineAt;
}

/// What lies under one cell.
struct Cell {
    /// Which part of it lines take.
    float part = 0;
    int strongest = 0;
    /// The mean without the lines.
    int area = 0;
};

/// What part of the usual contrast the lines of a picture have, up to 1.
float strengthOfPen(const Grid<uchar> &contrasts)
{
    std::array<int, 256> counts{};
    for (const uchar contrast : contrasts.cells)
        ++counts[contrast];
    int strongest = 255;
    for (int pixels = counts[255]; strongest > 0 && pixels < contrasts.count() / 500; pixels += counts[strongest])
        --strongest;
    return strongest < faintPen ? 1 : std::min(float(strongest) / clearPen, 1.F);
}

Grid<Cell> measureCells(const Grid<uchar> &picture, const Grid<uchar> &areas, const Grid<uchar> &lines, float pen)
{
    Grid<Cell> cells(picture.columns / finePixels, picture.rows / finePixels);
    parallelFor(cells.rows, [&](int row) {
        for (int column = 0; column < cells.columns; ++column) {
            Cell &cell = cells[row * cells.columns + column];
            for (int y = row * finePixels; y < (row + 1) * finePixels; ++y) {
                for (int x = column * finePixels; x < (column + 1) * finePixels; ++x) {
                    const int place = y * picture.columns + x;
                    cell.part += std::min(lines[place] / (pen * fullContrast), 1.F);
                    cell.strongest = std::max<int>(cell.strongest, picture[place]);
                    cell.area += areas[place];
                }
            }
            cell.part /= finePixels * finePixels;
            cell.area /= finePixels * finePixels;
        }
    });
    return cells;
}

/// Beside the thick lines of a picture, its thinnest ones are left out.
float leastPart(const Grid<Cell> &cells)
{
    std::vector<float> parts;
    for (const Cell &cell : cells.cells) {
        if (cell.part > 0.03F)
            parts.push_back(cell.part);
    }
    if (parts.empty())
        return 1;
    const auto thick = parts.begin() + qsizetype(parts.size() * 9 / 10);
    std::ranges::nth_element(parts, thick);
    return std::clamp(0.3F * *thick, 0.04F, 0.13F);
}

/// Takes cells from the lines, those that show least of them first, as long as the lines stay whole.
class Thinning {
public:
    Thinning(const Grid<Cell> &cells, float pen)
        : m_cells(cells)
        , m_leastContrast(int(40 * pen))
        , m_isLine(cells.cells.size())
    {
        const float least = leastPart(cells);
        std::vector<int> doubtful;
        for (int place = 0; place < cells.count(); ++place) {
            const float part = cells[place].part;
            m_isLine[place] = part >= std::max(least, 0.4F * largestPartAround(place));
            if (m_isLine[place] && part < 0.6F)
                doubtful.push_back(place);
        }
        std::ranges::stable_sort(doubtful, {}, [&](int place) { return cells[place].part; });
        const auto remove = [&](int place) {
            const bool isNeeded = holdsTogether(place);
            m_isLine[place] = isNeeded;
            return !isNeeded;
        };
        while (std::erase_if(doubtful, remove) > 0) { }
    }

    std::vector<bool> result() && { return std::move(m_isLine); }

private:
    float largestPartAround(int place) const
    {
        float largest = m_cells[place].part;
        m_cells.visitAround(place, [&](int, int other) { largest = std::max(largest, m_cells[other].part); });
        return largest;
    }

    /// Whether lines would fall apart, or become shorter, without a cell.
    bool holdsTogether(int place) const
    {
        std::array<bool, 8> joins{};
        m_cells.visitAround(place, [&](int i, int other) {
            // A line may also end at an area that is as dark.
            joins[i] = m_isLine[other] || m_cells[other].area > m_cells[place].strongest - m_leastContrast;
        });
        int pieces = 0;
        for (int side = 0; side < 8; side += 2)
            pieces += !joins[side] && (joins[side + 1] || joins[(side + 2) % 8]);
        return pieces != 1 || std::ranges::count(joins, true) == 1;
    }

    const Grid<Cell> &m_cells;
    const int m_leastContrast;
    std::vector<bool> m_isLine;
};

} // namespace

ThinLines traceLines(const Grid<uchar> &picture)
{
    const Grid<uchar> areas = areasOf(picture);
    Grid<uchar> lines = picture;
    parallelFor(lines.rows, [&](int y) {
        for (int place = y * lines.columns, end = place + lines.columns; place < end; ++place)
            lines[place] = uchar(picture[place] - areas[place]);
    });
    const float pen = strengthOfPen(lines);
    parallelFor(lines.rows, [&](int y) {
        for (int place = y * lines.columns, end = place + lines.columns; place < end; ++place)
            lines[place] = uchar(std::max(lines[place] - int(pen * leastContrast), 0));
    });
    std::vector<int> lineAt = findLines(lines);
    const Grid<Cell> cells = measureCells(picture, areas, lines, pen);
    const std::vector<bool> shown = Thinning(cells, pen).result();
    for (int place = 0; place < cells.count(); ++place)
        lineAt[place] = shown[place] ? lineAt[place] : 0;
    return {std::move(lines), std::move(lineAt)};
}

#include "CellSampling.h"

#include "conversion/ColorMeans.h"
#include "conversion/extractor/ImageMeasures.h"
#include "conversion/picture/AreaResize.h"
#include "core/tasks/ParallelFor.h"
#include "patterns/colors/Lab.h"

#include <cmath>

static const QRgb *lineOf(const QImage &image, int y) { return reinterpret_cast<const QRgb *>(image.constScanLine(y)); }

CellGrid buildCellGrid(const QImage &image, int columns, int rows, const ExtractorProfile &profile,
                       double structureFactor)
{
    columns = std::clamp(columns, 1, 200);
    rows = std::clamp(rows, 1, 200);
    // Enough pixels for each cell, however large the picture is.
    const QSize size(std::min(image.width(), std::clamp(8 * columns, 256, 1024)),
                     std::min(image.height(), std::clamp(8 * rows, 256, 1024)));
    const QImage picture = stretchContrast(resizeByArea(image, size), profile.stretchStrength, profile.maxStretchGain);
    CellGrid grid = sampleCells(picture, columns, rows);
    markColorEdges(grid);
    smoothFlatRegions(grid, profile.mergeThreshold * structureFactor);
    return grid;
}

QImage stretchContrast(const QImage &image, double strength, double maxGain)
{
    if (strength <= 0)
        return image;
    LumaHistogram histogram;
    for (int y = 0; y < image.height(); ++y) {
        for (const QRgb *pixel = lineOf(image, y), *end = pixel + image.width(); pixel < end; ++pixel)
            histogram.add(lumaOf(*pixel));
    }
    const int low = histogram.percentile(0.02);
    const int high = histogram.percentile(0.98);
    if (high - low >= 120 || low + 4 >= high)
        return image;

    const double gain = std::min(255.0 / (high - low), maxGain);
    std::array<int, 256> stretched;
    for (int value = 0; value < 256; ++value) {
        const double wanted = value + ((value - low) * gain - value) * strength;
        stretched[value] = int(std::lround(std::clamp(wanted, 0.0, 255.0)));
    }
    QImage result = image.copy();
    for (int y = 0; y < result.height(); ++y) {
        auto *line = reinterpret_cast<QRgb *>(result.scanLine(y));
        for (int x = 0; x < result.width(); ++x) {
            const QRgb color = line[x];
            line[x] = qRgba(stretched[qRed(color)], stretched[qGreen(color)], stretched[qBlue(color)], qAlpha(color));
        }
    }
    return result;
}

namespace {

/// Similar colours under one cell.
struct ColorSum {
    int key = 0;
    int count = 0;
    int red = 0;
    int green = 0;
    int blue = 0;

    void add(QRgb color)
    {
        ++count;
        red += qRed(color);
        green += qGreen(color);
        blue += qBlue(color);
    }
    QRgb mean() const { return qRgb(red / count, green / count, blue / count); }
};

/// Looks at up to 25 pixels under one cell.
class CellSample {
public:
    void add(QRgb color)
    {
        if (qAlpha(color) < 32)
            return;
        m_all.add(color);
        m_lumas[m_all.count - 1] = lumaOf(color);
        const int key = (qRed(color) >> 4) << 8 | (qGreen(color) & 0xF0) | qBlue(color) >> 4;
        int group = 0;
        while (group < m_groupCount && m_groups[group].key != key)
            ++group;
        if (group == m_groupCount)
            m_groups[m_groupCount++].key = key;
        m_groups[group].add(color);
    }

    ExtractCell cell() const
    {
        if (m_all.count < 5)
            return {};
        // A clear main colour counts alone: the mean with its surroundings would be a colour that the picture lacks.
        const ColorSum &main = *std::ranges::max_element(m_groups, {}, &ColorSum::count);
        const double deviation = lumaDeviation();
        return {.color = (main.count >= 0.35 * m_all.count ? main : m_all).mean(),
                .empty = false,
                .edge = deviation > 28,
                .textured = deviation > 10 && deviation <= 28};
    }

private:
    double lumaDeviation() const
    {
        const std::span lumas(m_lumas.data(), m_all.count);
        const double mean = std::accumulate(lumas.begin(), lumas.end(), 0.0) / m_all.count;
        double squares = 0;
        for (const double luma : lumas)
            squares += (luma - mean) * (luma - mean);
        return std::sqrt(squares / m_all.count);
    }

    ColorSum m_all;
    std::array<double, 25> m_lumas;
    std::array<ColorSum, 25> m_groups;
    int m_groupCount = 0;
};

/// The five pixels that are looked at along one side of a cell.
std::array<int, 5> samplePlaces(int cell, int cells, int pixels)
{
    const double start = double(cell) * pixels / cells;
    const double length = double(cell + 1) * pixels / cells - start;
    std::array<int, 5> places;
    for (int i = 0; i < 5; ++i)
        places[i] = std::clamp(int((i + 0.5) * length / 5 + start), 0, pixels - 1);
    return places;
}

std::vector<Lab> labsOf(const CellGrid &grid)
{
    std::vector<Lab> labs(grid.cells.size());
    parallelFor(grid.rows, [&](int y) {
        for (int place = y * grid.columns, end = place + grid.columns; place < end; ++place)
            labs[place] = labFromRgb(grid[place].color);
    });
    return labs;
}

} // namespace

CellGrid sampleCells(const QImage &image, int columns, int rows)
{
    std::vector<std::array<int, 5>> places;
    for (int column = 0; column < columns; ++column)
        places.push_back(samplePlaces(column, columns, image.width()));

    CellGrid grid(columns, rows);
    parallelFor(rows, [&](int row) {
        std::array<const QRgb *, 5> lines;
        std::ranges::transform(samplePlaces(row, rows, image.height()), lines.begin(),
                               [&](int y) { return lineOf(image, y); });
        for (int column = 0; column < columns; ++column) {
            CellSample sample;
            for (const QRgb *line : lines) {
                for (const int x : places[column])
                    sample.add(line[x]);
            }
            grid[row * columns + column] = sample.cell();
        }
    });
    return grid;
}

/// Whether the eye sees a border between two colours.
static bool isColorEdge(const Lab &first, const Lab &second)
{
    // The exact difference is slow, and it never exceeds twice the quick one by much.
    return cie76(first, second) > 9 && ciede2000(first, second) > 20;
}

void markColorEdges(CellGrid &grid)
{
    const std::vector<Lab> labs = labsOf(grid);
    std::vector<char> isEdge(grid.cells.size());
    parallelFor(grid.rows, [&](int row) {
        for (int place = row * grid.columns, end = place + grid.columns; place < end; ++place) {
            grid.visitSides(place, [&](int beside) {
                if (!isEdge[place] && !grid[place].empty && !grid[beside].empty)
                    isEdge[place] = isColorEdge(labs[place], labs[beside]);
            });
        }
    });
    for (int place = 0; place < grid.count(); ++place)
        grid[place].edge |= isEdge[place] != 0;
}

void smoothFlatRegions(CellGrid &grid, double threshold)
{
    const std::vector<Lab> labs = labsOf(grid);
    const auto isFlat = [&](int place) { return !grid[place].empty && !grid[place].isProtected(); };
    std::vector<bool> visited(grid.cells.size());
    for (int first = 0; first < grid.count(); ++first) {
        if (visited[first] || !isFlat(first))
            continue;
        // All are compared with the first cell, so that a gradient doesn't flow together into one area.
        const std::vector<int> region = grid.takeRegion(
            first, visited, [&](int place) { return isFlat(place) && cie76(labs[place], labs[first]) <= threshold; });
        RgbSum sum;
        for (const int place : region)
            sum.add(grid[place].color);
        const QRgb mean = sum.mean();
        for (const int place : region)
            grid[place].color = mean;
    }
}

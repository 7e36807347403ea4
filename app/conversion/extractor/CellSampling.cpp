#include "CellSampling.h"

#include "conversion/ColorMeans.h"
#include "conversion/extractor/EvenColor.h"
#include "conversion/extractor/ImageMeasures.h"
#include "conversion/extractor/LineTracing.h"
#include "conversion/picture/AreaResize.h"
#include "conversion/picture/PixelSums.h"
#include "core/tasks/ParallelFor.h"

#include <span>

static const QRgb *lineOf(const QImage &image, int y) { return reinterpret_cast<const QRgb *>(image.constScanLine(y)); }

namespace {

/// A cell of which less is covered stays empty, unless something thin crosses it.
constexpr float leastCover = 0.5F;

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

/// A value for each pixel.
template <class ValueOf> Grid<uchar> valuesOf(const QImage &image, ValueOf valueOf)
{
    Grid<uchar> values(image.width(), image.height());
    parallelFor(image.height(), [&](int y) {
        std::transform(lineOf(image, y), lineOf(image, y) + image.width(), &values[y * image.width()],
                       [&](QRgb color) { return uchar(valueOf(color)); });
    });
    return values;
}

/// The cells with what is thinner than a bead in front of nothing, such as the legs of a bird.
std::vector<bool> thinParts(const QImage &image, const QImage &cells)
{
    const auto alphaOf = [](QRgb color) { return qAlpha(color); };
    const Grid<uchar> cover = valuesOf(cells, alphaOf);
    if (std::ranges::all_of(cover.cells, [](uchar alpha) { return alpha == 255; }))
        return std::vector<bool>(cover.cells.size());
    return traceLines(valuesOf(resizeByArea(image, cells.size() * finePixels), alphaOf)).cells;
}

void takeMeans(CellGrid &grid, const QImage &image, double sharpness)
{
    const QImage cells = resizeByArea(image, {grid.columns, grid.rows});
    const std::vector<bool> thin = thinParts(image, cells);
    parallelFor(grid.rows, [&](int y) {
        for (int x = 0; x < grid.columns; ++x) {
            const QRgb color = lineOf(cells, y)[x];
            const int place = y * grid.columns + x;
            if (float(qAlpha(color)) < 255 * (thin[place] ? 0.1F : leastCover))
                continue;
            const QRgb around = blurredAt(cells, x, y);
            const auto sharpened = [&](int own, int other) {
                return std::clamp(int(std::lround(own + sharpness * (own - other))), 0, 255);
            };
            ExtractCell &cell = grid[place];
            cell.empty = false;
            cell.color = qRgb(sharpened(qRed(color), qRed(around)), sharpened(qGreen(color), qGreen(around)),
                              sharpened(qBlue(color), qBlue(around)));
        }
    });
}

/// How much a pixel stands out from a light ground, or from a dark one. Nothing stands out less than a clear pixel.
int strengthOf(QRgb color, bool onDark)
{
    const int luma = (54 * qRed(color) + 183 * qGreen(color) + 19 * qBlue(color)) / 256;
    const int brightness = (luma + std::max({qRed(color), qGreen(color), qBlue(color)})) / 2;
    return (64 + (onDark ? brightness : 255 - brightness) * 3 / 4) * qAlpha(color) / 256;
}

/// Looks at the pixels under one cell of a drawing.
class CellSample {
public:
    /// Only the ground gives the cell its colour.
    void add(QRgb color, bool isGround)
    {
        m_cover += qAlpha(color);
        if (!isGround)
            return;
        const QRgb key = color & 0xF0F0F0;
        int group = 0;
        while (group < m_groupCount && m_groups[group].key != key)
            ++group;
        if (group == m_groupCount)
            m_groups[m_groupCount++] = {key, {}};
        addColor(m_groups[group].sum, color);
        addColor(m_all, color);
    }

    /// Which part of the cell is covered.
    float cover() const { return float(m_cover) / (255 * finePixels * finePixels); }
    bool hasGround() const { return m_all[3] > 0.05F * 255 * finePixels * finePixels; }

    QRgb color() const
    {
        const std::span groups(m_groups.data(), m_groupCount);
        const auto main = std::ranges::max_element(groups, {}, [](const Group &group) { return group.sum[3]; });
        // What is dark and fills a good part of the cell counts more than what it borders, as a pupil does.
        PixelSum dark{};
        for (const Group &group : groups) {
            if (lumaOf(group.key) < lumaOf(main->key) - 80)
                addPixel(dark, group.sum, 1);
        }
        const auto fills = [&](const PixelSum &sum, float part) { return sum[3] >= part * m_all[3]; };
        return colorOf(fills(dark, 0.4F) ? dark : fills(main->sum, 0.35F) ? main->sum : m_all, 255);
    }

private:
    struct Group {
        QRgb key;
        PixelSum sum;
    };

    static void addColor(PixelSum &sum, QRgb color)
    {
        addPixel(sum, {float(qBlue(color)), float(qGreen(color)), float(qRed(color)), 1}, float(qAlpha(color)));
    }

    std::array<Group, finePixels * finePixels> m_groups;
    int m_groupCount = 0;
    int m_cover = 0;
    PixelSum m_all{};
};

/// The colour of the line that crosses a cell: that of its strongest pixels, as others are mixed with the ground.
QRgb lineColorAt(const CellGrid &grid, int place, const QImage &image, bool onDark)
{
    const auto pixelsOf = [](int cell, int cells, int pixels) {
        const int first = cell * pixels / cells;
        return std::pair(first, std::max(first + 1, (cell + 1) * pixels / cells));
    };
    const auto [left, right] = pixelsOf(place % grid.columns, grid.columns, image.width());
    const auto [top, bottom] = pixelsOf(place / grid.columns, grid.rows, image.height());
    const auto visit = [&, left = left, right = right, top = top, bottom = bottom](auto look) {
        for (int y = top; y < bottom; ++y) {
            for (int x = left; x < right; ++x)
                look(lineOf(image, y)[x], strengthOf(lineOf(image, y)[x], onDark));
        }
    };
    int most = 0;
    visit([&](QRgb, int strength) { most = std::max(most, strength); });
    RgbSum line;
    visit([&](QRgb color, int strength) {
        if (strength >= 0.85 * most)
            line.add(color);
    });
    return line.mean();
}

void takeMainColors(CellGrid &grid, const QImage &image)
{
    const QImage fine = resizeByArea(image, QSize(grid.columns, grid.rows) * finePixels);
    const auto strengths = [&](bool onDark) {
        return valuesOf(fine, [onDark](QRgb color) { return strengthOf(color, onDark); });
    };
    const Grid<uchar> darkness = strengths(false);
    // The ground between two lines may look like one itself.
    const bool isDark =
        2 * std::ranges::count_if(darkness.cells, [](uchar value) { return value > 190; }) > darkness.count();
    const ThinLines lines = traceLines(isDark ? strengths(true) : darkness);
    const ThinLines others = traceLines(isDark ? darkness : strengths(true));
    parallelFor(grid.rows, [&](int row) {
        for (int column = 0; column < grid.columns; ++column) {
            const auto look = [&](bool isAllGround) {
                CellSample sample;
                for (int y = row * finePixels; y < (row + 1) * finePixels; ++y) {
                    for (int x = column * finePixels; x < (column + 1) * finePixels; ++x)
                        sample.add(lineOf(fine, y)[x], isAllGround || !(lines.isLine(x, y) || others.isLine(x, y)));
                }
                return sample;
            };
            const CellSample sample = look(false);
            const int place = row * grid.columns + column;
            ExtractCell &cell = grid[place];
            const bool isLine = lines.cells[place] || others.cells[place];
            cell.empty = !isLine && sample.cover() < leastCover;
            if (isLine)
                cell.color = lineColorAt(grid, place, image, isDark == lines.cells[place]);
            else if (!cell.empty)
                cell.color = sample.hasGround() ? sample.color() : look(true).color();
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

#include "DrawingSampling.h"

#include "conversion/ColorMeans.h"
#include "conversion/extractor/EvenColor.h"
#include "conversion/extractor/ImageMeasures.h"
#include "conversion/extractor/LineTracing.h"
#include "conversion/extractor/SmallShapes.h"
#include "conversion/picture/AreaResize.h"
#include "conversion/picture/SeeThrough.h"

#include <span>

namespace {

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
    const auto pixelsAt = [](int cell, int cells, int pixels) {
        const int first = cell * pixels / cells;
        return std::pair(first, std::max(first + 1, (cell + 1) * pixels / cells));
    };
    const auto [left, right] = pixelsAt(place % grid.columns, grid.columns, image.width());
    const auto [top, bottom] = pixelsAt(place / grid.columns, grid.rows, image.height());
    const auto visit = [&, left = left, right = right, top = top, bottom = bottom](auto look) {
        for (int y = top; y < bottom; ++y)
            std::for_each(pixelsOf(image, y) + left, pixelsOf(image, y) + right, look);
    };
    int most = 0;
    visit([&](QRgb color) { most = std::max(most, strengthOf(color, onDark)); });
    RgbSum line;
    visit([&](QRgb color) {
        if (strengthOf(color, onDark) >= 0.85 * most)
            line.add(color);
    });
    return line.mean();
}

/// Whether lines that are one bead wide cover what lies between them, so that nobody would recognise the picture.
bool areCrowded(const CellGrid &grid, const QImage &image)
{
    const QImage means = resizeByArea(image, {grid.columns, grid.rows});
    int lines = 0;
    int covering = 0;
    for (int place = 0; place < grid.count(); ++place) {
        if (!grid[place].line)
            continue;
        ++lines;
        int linesAround = 0;
        grid.visitAround(place, [&](int, int other) { linesAround += grid[other].line != 0; });
        const QRgb mean = onPaper(pixelsOf(means, place / grid.columns)[place % grid.columns]);
        covering += linesAround >= 6 && cie76(evenColor(grid[place].color), evenColor(mean)) > 10;
    }
    return covering > 0.3 * lines;
}

} // namespace

bool takeMainColors(CellGrid &grid, const QImage &image)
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
                        sample.add(pixelsOf(fine, y)[x], isAllGround || !(lines.isLine(x, y) || others.isLine(x, y)));
                }
                return sample;
            };
            const CellSample sample = look(false);
            const int place = row * grid.columns + column;
            ExtractCell &cell = grid[place];
            cell.line = lines.cells[place] ? lines.cells[place] : -others.cells[place];
            cell.empty = !cell.line && sample.cover() < leastCover;
            if (!cell.line && !cell.empty)
                cell.color = sample.hasGround() ? sample.color() : look(true).color();
        }
    });
    parallelFor(grid.rows, [&](int row) {
        for (int place = row * grid.columns, end = place + grid.columns; place < end; ++place) {
            if (grid[place].line)
                grid[place].color = lineColorAt(grid, place, image, isDark == bool(lines.cells[place]));
        }
    });
    keepSmallShapes(grid, fine);
    const bool isReadable = !areCrowded(grid, fine);
    grid.hasRoomForLines = grid.hasRoomForLines && isReadable;
    return isReadable;
}

int sideForLines(const QImage &image, int tooFew)
{
    for (const int side : {24, 36, 52, 72, 104, 156}) {
        if (side <= tooFew)
            continue;
        const QSize size = image.size().scaled(side, side, Qt::KeepAspectRatio).expandedTo({1, 1});
        CellGrid grid(size.width(), size.height());
        takeMainColors(grid, image);
        if (grid.hasRoomForLines)
            return side;
    }
    return 0;
}

/*
 * Builds the list of colours a gradient runs through and paints an area with it. gradientCells
 * picks a function that gives each cell a place from 0 to 1, and colorCells turns that place into
 * one of two neighbouring colours by the ordered pattern, tile by tile. The list must hold at
 * least one colour, because colorCells reads its first entry without a check.
 */
#include "Gradient.h"

#include "canvas/input/CanvasPreview.h"
#include "canvas/tools/filling/Dither.h"
#include "patterns/colors/HexColor.h"

#include <cmath>
#include <numbers>

QList<CellColor> gradientColors(const MultiColorSet &chosen, const QList<PixelColor> &palette)
{
    constexpr CellColor nothing;
    QList<CellColor> colors;
    // Transparency can be asked for by the flag or by its own index. The flag counts only without
    // the index, so it is not added twice.
    if (chosen.includeTransparent && !chosen.indices.contains(MultiColorSet::transparent))
        colors += nothing;
    for (const int index : chosen.indices) {
        if (index == MultiColorSet::transparent)
            colors += nothing;
        else if (index >= 0 && index < palette.size())
            colors += CellColor(palette[index]);
    }
    return colors;
}

/// place(x, y) tells how far a cell lies on the way through the colours, from 0 to 1.
template <class Place> static LayerPixels colorCells(QList<CellColor> colors, const QRect &area, Place place)
{
    std::ranges::transform(colors, colors.begin(), previewOf);
    const CellColor *color = colors.constData();
    const int last = int(colors.size()) - 1;
    LayerPixels pixels;
    std::optional<TilePosition> before;
    visitTiles(area, [&](TilePosition position, const QRect &cells) {
        auto &tile = pixels.edit(position);
        for (int y = cells.top(); y <= cells.bottom(); ++y) {
            for (int x = cells.left(); x <= cells.right(); ++x) {
                const double way = place(x, y) * last;
                // Stops one before the last colour, so that index + 1 still exists at place 1. The
                // remainder is then 1, above the highest threshold of 15/16.
                const int index = std::max(0, std::min(int(way), last - 1));
                // With three colours, place 0.6 gives way 1.2 and index 1. The remainder 0.2
                // reaches levels 0 to 3, so 4 of 16 cells take the third colour.
                const bool isNext = last > 0 && way - index >= ditherLevel(x, y) / 16.0;
                tile.cells[LayerPixels::placeOf(x, y)] = color[index + isNext];
            }
        }
        // Beyond the ends of the drag all tiles are the same.
        if (before && *pixels.tile(*before) == tile)
            pixels.shareTile(position, pixels, *before);
        before = position;
    });
    return pixels;
}

LayerPixels gradientCells(GradientType type, const QList<CellColor> &colors, const QRect &area, QPoint start,
                          QPoint end)
{
    const QPoint way = end - start;
    const double squaredLength = double(way.x()) * way.x() + double(way.y()) * way.y();
    if (type == GradientType::angular) {
        return colorCells(colors, area, [&](int x, int y) {
            const double angle = std::atan2(double(y - start.y()), double(x - start.x()));
            // Runs clockwise on the screen: up is 0.25, right 0.5, down 0.75 and left 1.
            return std::clamp((angle + std::numbers::pi) / (2 * std::numbers::pi), 0.0, 1.0);
        });
    }
    // Without a length the divisions below would be by zero. Angles need only the start and are
    // done by now.
    if (squaredLength == 0)
        return colorCells(colors, area, [](int, int) { return 0.0; });
    if (type == GradientType::linear) {
        return colorCells(colors, area, [&](int x, int y) {
            // The cell projected onto the drag: for a drag of (10, 0), a cell 4 to the right gets
            // 40 / 100 = 0.4 in every row.
            const double along = double(x - start.x()) * way.x() + double(y - start.y()) * way.y();
            return std::clamp(along / squaredLength, 0.0, 1.0);
        });
    }
    const double length = std::sqrt(squaredLength);
    return colorCells(colors, area, [&](int x, int y) {
        const double distanceX = x - start.x();
        const double distanceY = y - start.y();
        return std::min(std::sqrt(distanceX * distanceX + distanceY * distanceY) / length, 1.0);
    });
}

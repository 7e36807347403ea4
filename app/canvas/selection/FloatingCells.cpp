/*
 * Turns cells of a picture into a block that starts at (0, 0) and remembers its corner, and back
 * into cells of the canvas or a layer. Mirroring, flipping and turning rearrange the block itself,
 * while moving and magnifying only change place and scale, which placedIn and asLayer work in at
 * the end.
 */
#include "FloatingCells.h"

#include "canvas/layers/MovedCells.h"
#include "canvas/tools/CellPainting.h"

FloatingCells FloatingCells::of(const LayerPixels &cells)
{
    LayerPixels painted; // without those that would only empty others
    layCells(painted, {}, cells);
    const QRect area = areaOf(painted);
    FloatingCells floating;
    floating.size = area.size();
    floating.place = area.topLeft();
    // Painted cells from (4, 6) to (5, 8) give a size of 2 by 3 and the place (4, 6), and the
    // first of them comes to (0, 0).
    layCells(floating.cells, area.topLeft(), painted);
    return floating;
}

void FloatingCells::mirror()
{
    cells = rearranged(cells, [last = size.width() - 1](QPoint cell) { return QPoint(last - cell.x(), cell.y()); });
}

void FloatingCells::flip()
{
    cells = rearranged(cells, [last = size.height() - 1](QPoint cell) { return QPoint(cell.x(), last - cell.y()); });
}

void FloatingCells::turn()
{
    // A quarter turn clockwise: in a block 3 wide and 2 high, (0, 0) goes to (1, 0) and (2, 1) to
    // (0, 2). The old height is needed here, so the size is transposed afterwards.
    cells = rearranged(cells, [last = size.height() - 1](QPoint cell) { return QPoint(last - cell.y(), cell.x()); });
    size.transpose();
}

void FloatingCells::fill(CellColor color)
{
    for (const TilePosition position : cells.tiles()) {
        for (CellColor &cell : cells.edit(position).cells)
            cell = cell == CellColor() ? cell : color;
    }
}

LayerPixels FloatingCells::placedIn(const QRect &part) const
{
    LayerPixels placed;
    if (scale == 1) {
        layCells(placed, -place, cells, part.translated(-place));
        return placed;
    }
    visitTiles(part & area(), [&](TilePosition position, const QRect &covered) {
        auto &tile = placed.edit(position).cells;
        for (int y = covered.top(); y <= covered.bottom(); ++y) {
            // At scale 2 and place 10, columns 10 and 11 both read column 0. Clipping to area()
            // keeps the differences from being negative, which division would round towards 0.
            for (int x = covered.left(); x <= covered.right(); ++x)
                tile[LayerPixels::placeOf(x, y)] = cells.at((x - place.x()) / scale, (y - place.y()) / scale);
        }
    });
    return placed;
}

EditorLayer FloatingCells::asLayer(const QRect &canvas) const
{
    constexpr qsizetype mostTiles = 1 << 12; // more would take long to save, for cells that nobody sees
    EditorLayer layer;
    layer.id = id;
    layer.name = name;
    layer.offsetX = place.x();
    layer.offsetY = place.y();
    // The offset of the layer holds the place already, so the copy is laid out from (0, 0).
    FloatingCells there = *this;
    there.place = {};
    // The tiles are estimated: 64 at scale 8 make 4096 and are kept whole, 65 make 4160 and are
    // cut to the canvas.
    if (scale == 1)
        layer.pixels = cells;
    else
        layer.pixels =
            there.placedIn(cells.tileCount() * scale * scale > mostTiles ? canvas.translated(-place) : there.area());
    return layer;
}

bool FloatingCells::operator==(const FloatingCells &other) const
{
    const auto properties = [](const FloatingCells &floating) {
        return std::tie(floating.size, floating.place, floating.scale, floating.id, floating.name, floating.sourceId);
    };
    return properties(*this) == properties(other) && LayerPixels::tilesThatDiffer(cells, other.cells).isEmpty()
        && LayerPixels::tilesThatDiffer(lifted, other.lifted).isEmpty();
}

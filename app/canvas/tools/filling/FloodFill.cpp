#include "FloodFill.h"

#include "canvas/tools/CellPainting.h"
#include "canvas/tools/filling/ConnectedCells.h"

void floodFill(LayerPixels &pixels, const QRect &area, QPoint start, CellColor color)
{
    const QRgb before = pixels.at(start.x(), start.y()).look();
    if (before == color.look())
        return;
    ConnectedCells connected(pixels, area, [before](QRgb look) { return look == before; });
    connected.findFrom(start);

    std::optional<TilePosition> plain;
    visitTiles(area, [&](TilePosition position, const QRect &cells) {
        if (cells != position.cells() || !connected.areAllFound(cells)) {
            connected.visitFound(cells, [&](int x, int y, int length) { fillCells(pixels, {x, y, length, 1}, color); });
        } else if (plain) { // all tiles of one colour are the same, which keeps undo steps small
            pixels.shareTile(position, pixels, *plain);
        } else {
            fillCells(pixels, cells, color);
            plain = position;
        }
    });
}

#include "FloodFill.h"

#include "canvas/tools/CellPainting.h"
#include "canvas/tools/filling/ConnectedCells.h"

void floodFill(LayerPixels &pixels, const QRect &area, QPoint start, CellColor color)
{
    const CellColor cell = pixels.at(start.x(), start.y());
    const QRgb before = cell.look();
    // Another bead may look the same. Paint without a code would only lose which one it is.
    if (cell == color || (before == color.look() && !color.storedValue()))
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

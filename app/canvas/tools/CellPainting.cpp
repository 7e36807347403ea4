/*
 * Lays one grid of cells over another tile by tile, either by sharing a whole tile or by copying
 * single cells. The offset is where the lower picture's corner lies, so it is subtracted to get
 * from the upper cells to the lower ones.
 */
#include "CellPainting.h"

static bool isOpaque(const LayerPixels::Tile &tile)
{
    return std::ranges::all_of(tile.cells, [](CellColor cell) { return cell.look() != 0; });
}

// Untouched cells leave what is below, while those marked as emptied clear it. With an offset of
// 3, column 5 goes to column 2, so one tile may spread over several.
static void copyCells(const LayerPixels::Tile &from, const QRect &cells, LayerPixels &to, QPoint offset)
{
    visitTiles(cells.translated(-offset), [&](TilePosition position, const QRect &part) {
        auto &tile = to.edit(position);
        for (int y = part.top(); y <= part.bottom(); ++y) {
            for (int x = part.left(); x <= part.right(); ++x) {
                if (const CellColor cell = from.at(x + offset.x(), y + offset.y()); cell != CellColor())
                    tile.cells[LayerPixels::placeOf(x, y)] = cell == CellColor::emptied() ? CellColor() : cell;
            }
        }
    });
}

void layCells(LayerPixels &pixels, QPoint offset, const LayerPixels &cells, const QRect &area)
{
    for (const TilePosition position : cells.tiles()) {
        const LayerPixels::Tile &tile = *cells.tile(position);
        const QRect part = position.cells() & area;
        const QRect target = part.translated(-offset);
        const auto place = TilePosition::ofCell(target.left(), target.top());
        // Sharing replaces everything in the target tile, so a single untouched cell would wipe
        // out what lies below it.
        if (place.cells() == target && isOpaque(tile)) // whole tiles need no copy, which keeps undo steps small
            pixels.shareTile(place, cells, position);
        else
            copyCells(tile, part, pixels, offset);
    }
}

void drawPreviewedCells(Drawing &drawing, const LayerPixels &cells, const QRect &area)
{
    drawing.draw([&](EditorLayer &layer) { layCells(layer.pixels, {layer.offsetX, layer.offsetY}, cells, area); });
}

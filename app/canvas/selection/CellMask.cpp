/*
 * Translates between the canvas, where masks have their places, and a layer, whose cells are
 * shifted by its offset. The tiles of both need not line up, so a tile of one side is split by
 * visitTiles along the tiles of the other. Taking and filling cells share this walk in
 * changeChosen.
 */
#include "CellMask.h"

CellMask paintedCells(const EditorLayer &layer, const QRect &area)
{
    const QPoint offset(layer.offsetX, layer.offsetY);
    CellMask painted;
    // Goes through the area by tiles of the layer, then each part by tiles of the canvas. With an
    // offset of 5, column 7 of the canvas reads column 2 of the layer.
    visitTiles(area.translated(-offset), [&](TilePosition position, const QRect &cells) {
        const LayerPixels::Tile *tile = layer.pixels.tile(position);
        if (!tile)
            return;
        visitTiles(cells.translated(offset), [&](TilePosition target, const QRect &part) {
            auto &chosen = painted.edit(target).cells;
            for (int y = part.top(); y <= part.bottom(); ++y) {
                for (int x = part.left(); x <= part.right(); ++x)
                    chosen[CellMask::placeOf(x, y)] = tile->at(x - offset.x(), y - offset.y()).look() != 0;
            }
        });
    });
    return painted;
}

void choose(CellMask &mask, const CellMask &cells, bool isChosen)
{
    for (const TilePosition position : cells.tiles()) {
        const auto &from = cells.tile(position)->cells;
        auto &to = mask.edit(position).cells;
        // Both tiles have the same position, so an index means the same cell in both. Cells not
        // marked in the second mask stay as they were.
        for (size_t i = 0; i < to.size(); ++i)
            to[i] = from[i] ? isChosen : to[i];
    }
}

/// Calls change(cell, x, y) for each chosen cell of the layer, with its place there.
template <class Change> static void changeChosen(EditorLayer &layer, const CellMask &mask, Change change)
{
    const QPoint offset(layer.offsetX, layer.offsetY);
    for (const TilePosition position : mask.tiles()) {
        const CellMask::Tile &chosen = *mask.tile(position);
        visitTiles(position.cells().translated(-offset), [&](TilePosition target, const QRect &part) {
            // Fetched for editing only at the first chosen cell, so that tiles without one are
            // left alone.
            LayerPixels::Tile *tile = nullptr;
            for (int y = part.top(); y <= part.bottom(); ++y) {
                for (int x = part.left(); x <= part.right(); ++x) {
                    if (!chosen.at(x + offset.x(), y + offset.y()))
                        continue;
                    if (!tile)
                        tile = &layer.pixels.edit(target);
                    change(tile->cells[LayerPixels::placeOf(x, y)], x, y);
                }
            }
        });
    }
}

LayerPixels takeCells(EditorLayer &layer, const CellMask &mask)
{
    LayerPixels taken;
    // The exchange empties the cell in the layer and hands its old colour to the result, at the
    // same place.
    changeChosen(layer, mask, [&](CellColor &cell, int x, int y) { taken.set(x, y, std::exchange(cell, {})); });
    return taken;
}

void fillMask(EditorLayer &layer, const CellMask &mask, CellColor color)
{
    changeChosen(layer, mask, [&](CellColor &cell, int, int) { cell = color; });
}

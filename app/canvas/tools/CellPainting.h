#pragma once

#include "canvas/drawing/Drawing.h"

/// Gives all cells of a rectangle one value, or empties them.
template <class Cell> void fillCells(TileGrid<Cell> &cells, const QRect &area, std::type_identity_t<Cell> value)
{
    visitTiles(area, [&](TilePosition position, const QRect &part) {
        if (value == Cell() && !cells.tile(position))
            return;
        auto &tile = cells.edit(position);
        for (int y = part.top(); y <= part.bottom(); ++y)
            std::fill_n(&tile.cells[TileGrid<Cell>::placeOf(part.left(), y)], part.width(), value);
    });
}

/// Lays cells over a picture whose corner is at an offset. Only those inside the area count.
void layCells(LayerPixels &pixels, QPoint offset, const LayerPixels &cells,
              const QRect &area = {-(1 << 29), -(1 << 29), 1 << 30, 1 << 30});

/// Draws previewed cells into the active layer as one undo step. Only cells inside the area count.
void drawPreviewedCells(Drawing &drawing, const LayerPixels &cells, const QRect &area);

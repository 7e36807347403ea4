#pragma once

#include "canvas/layers/EditorLayer.h"

#include <optional>

/// Lays painted cells over others. place(cell) tells where each comes to lie.
template <class Place> void moveCells(const LayerPixels &cells, LayerPixels &ground, Place place)
{
    // Neighbours mostly come to lie in the same tile.
    std::optional<TilePosition> position;
    LayerPixels::Tile *tile = nullptr;
    cells.visit([&](int x, int y, CellColor color) {
        const QPoint target = place(QPoint(x, y));
        const auto next = TilePosition::ofCell(target.x(), target.y());
        if (std::exchange(position, next) != next)
            tile = &ground.edit(next);
        CellColor &below = tile->cells[LayerPixels::placeOf(target.x(), target.y())];
        if (color.look() || !below.look())
            below = color;
    });
}

/// The same cells at other places.
template <class Place> LayerPixels rearranged(const LayerPixels &pixels, Place place)
{
    LayerPixels result;
    moveCells(pixels, result, place);
    return result;
}

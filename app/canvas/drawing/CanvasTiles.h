#pragma once

#include "canvas/layers/EditorLayer.h"

#include <vector>

/// Collects tiles of the canvas, each once.
class CanvasTiles {
public:
    explicit CanvasTiles(const QRect &canvas)
        : m_canvas(canvas)
        , m_columns(TilePosition::ofCell(canvas.right(), 0).column + 1)
        , m_isTaken(size_t(m_columns) * size_t(TilePosition::ofCell(0, canvas.bottom()).row + 1))
    {
    }

    /// The tiles under a tile of a layer: up to four when the layer was moved.
    void addUnder(TilePosition layerTile, const EditorLayer &layer)
    {
        const QRect cells = layerTile.cells().translated(layer.offsetX, layer.offsetY) & m_canvas;
        visitTiles(cells, [this](TilePosition tile, const QRect &) {
            if (!std::exchange(m_isTaken[size_t(tile.row * m_columns + tile.column)], true))
                m_tiles += tile;
        });
    }

    const QList<TilePosition> &tiles() const { return m_tiles; }

private:
    QRect m_canvas;
    int m_columns;
    /// Row by row. A set of tiles would take ten times as long for a layer that moves.
    std::vector<char> m_isTaken;
    QList<TilePosition> m_tiles;
};

#pragma once

#include "canvas/layers/EditorLayer.h"

/// Cells that hang over the picture until the user puts them down.
struct FloatingCells {
    /// From (0, 0) on, before they are magnified.
    LayerPixels cells;
    QSize size{0, 0};
    /// Where their corner lies on the canvas.
    QPoint place;
    /// How many cells of the canvas each takes at a side.
    int scale = 1;

    /// What they are called as a layer.
    QString id;
    QString name;

    /// The layer that they were cut out of, and what it had there. Nothing for cells that came from elsewhere.
    QString sourceId;
    LayerPixels lifted;

    static constexpr int largestScale = 8;

    /// Cells where they lie in a picture. Empty when none of them can be seen.
    static FloatingCells of(const LayerPixels &cells);

    bool isEmpty() const { return size.isEmpty(); }
    bool areLifted() const { return !sourceId.isEmpty(); }
    /// What they cover of the canvas and its surroundings.
    QRect area() const { return {place, size * scale}; }

    // Each keeps the corner in its place.
    void mirror();
    void flip();
    void turn();
    void fill(CellColor color);

    /// Those that lie in a part of the canvas, at their places on it.
    LayerPixels placedIn(const QRect &part) const;
    /// All of them, as large as they are seen. When that makes very many, those beyond the canvas are left out.
    EditorLayer asLayer(const QRect &canvas) const;

    bool operator==(const FloatingCells &other) const;
};

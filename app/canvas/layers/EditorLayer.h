#pragma once

#include "patterns/cells/TileGrid.h"

#include <QRgb>
#include <QSet>
#include <QString>

/// The colours of cells, with straight alpha. An empty cell is 0.
using LayerPixels = TileGrid<QRgb>;

/// A layer while it is being edited.
struct EditorLayer {
    QString id;
    QString name;
    LayerPixels pixels;
    /// Higher layers lie on top.
    int zIndex = 0;
    bool isVisible = true;
    bool isLocked = false;
    double opacity = 1;
    /// Where the cells lie on the canvas.
    int offsetX = 0;
    int offsetY = 0;
};

/// The tiles of the canvas that a tile of a layer lies on: up to four when the layer was moved.
QSet<TilePosition> canvasTilesUnder(TilePosition layerTile, const EditorLayer &layer);

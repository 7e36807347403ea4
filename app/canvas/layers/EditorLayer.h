#pragma once

#include "canvas/layers/CellColor.h"
#include "patterns/cells/TileGrid.h"

using LayerPixels = TileGrid<CellColor>;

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

/// The layers from the lowest to the highest, without those that don't show.
QList<const EditorLayer *> layersToCompose(const QList<EditorLayer> &layers);

/// The topmost colour at a cell of the canvas, or 0. Takes the layers from the lowest to the highest.
QRgb seenColor(const QList<const EditorLayer *> &layers, QPoint cell);

#pragma once

#include "patterns/cells/TileGrid.h"

#include <QRgb>
#include <QString>

/// The colours of cells, with straight alpha. An empty cell is 0.
using LayerPixels = TileGrid<QRgb>;

/// What a cell with this colour holds: nobody sees one without alpha, so it counts as empty.
constexpr QRgb cellValue(QRgb color) { return qAlpha(color) ? color : 0; }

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

#pragma once

#include "canvas/layers/CellColor.h"
#include "patterns/cells/TileGrid.h"

#include <tuple>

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

    /// All but the picture and its place.
    auto settings() const { return std::tie(id, name, zIndex, isVisible, isLocked, opacity); }
    /// Compares the cells, however they are kept.
    bool operator==(const EditorLayer &other) const;
};

/// The layers from the lowest to the highest, without those that don't show.
QList<const EditorLayer *> layersToCompose(const QList<EditorLayer> &layers);

/// What is seen at a cell of the canvas: that of the topmost layer which has something there. Takes the layers from the
/// lowest to the highest.
CellColor seenCell(const QList<const EditorLayer *> &layers, QPoint cell);

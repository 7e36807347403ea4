#pragma once

#include "canvas/selection/CellMask.h"

/// What lies around a motif.
struct Background {
    /// The most frequent colour at the edge of the canvas; nothing when nobody sees one there.
    std::optional<QRgb> color;
    /// The cells like it that are connected with the edge.
    CellMask cells;
};

/// Looks only at cells that can be seen, and takes none that belong to other layers than the given ones. The tolerance
/// is the distance in red, green and blue, up to 441.
Background findBackground(const QList<EditorLayer> &layers, const QSet<QString> &layerIds, const QRect &canvas,
                          int tolerance);

#pragma once

#include "canvas/layers/CellColor.h"
#include "patterns/cells/TileGrid.h"

#include <QRect>
#include <tuple>

using LayerPixels = TileGrid<CellColor>;

/// The smallest rectangle around all cells that are painted.
template <class Cell> QRect areaOf(const TileGrid<Cell> &cells)
{
    QRect area;
    for (const TilePosition tile : cells.tiles()) {
        if (area.contains(tile.cells()))
            continue;
        cells.visit(tile.cells(), [&](int x, int y, Cell) {
            if (!area.contains(x, y))
                area |= QRect(x, y, 1, 1);
        });
    }
    return area;
}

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

    bool isSeen() const { return isVisible && opacity > 0; }
    /// All but the picture and its place.
    auto settings() const { return std::tie(id, name, zIndex, isVisible, isLocked, opacity); }
    /// Compares the cells, however they are kept.
    bool operator==(const EditorLayer &other) const;
};

/// The key of the text that tells why a layer is not seen and what to do.
inline QString unseenHint(const EditorLayer &layer)
{
    return layer.isVisible ? "editorLayerFadedHint" : "editorLayerHiddenHint";
}

/// The layers from the lowest to the highest, without those that don't show.
QList<const EditorLayer *> layersToCompose(const QList<EditorLayer> &layers);

/// What is seen at a cell of the canvas: that of the topmost layer which has something there. Takes the layers from the
/// lowest to the highest.
CellColor seenCell(const QList<const EditorLayer *> &layers, QPoint cell);
/// What is seen at each cell of an area, row by row.
std::vector<CellColor> seenCells(const QList<const EditorLayer *> &layers, const QRect &area);

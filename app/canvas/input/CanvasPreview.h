#pragma once

#include "canvas/layers/EditorLayer.h"

#include <QRect>
#include <optional>

/// What the tools show over the picture without having drawn it yet.
struct CanvasPreview {
    /// In canvas cells.
    LayerPixels cells;
    /// Shapes show as they will be, strokes half transparent.
    bool isOpaque = false;
    /// The cell under the pointer, with the footprint of the tool around it.
    std::optional<QPoint> hoveredCell;
    int brushSize = 1;
    QRgb brushColor = 0;
    /// A rectangle that is being dragged out, to choose cells or a region.
    struct Frame {
        QRect cells;
        bool isRegion = false;
    };
    std::optional<Frame> frame;
    /// The magnifier of the eyedropper.
    bool showsLoupe = false;
};

/// What stands in the preview for a cell that will take a colour.
constexpr CellColor previewOf(CellColor color) { return color == CellColor() ? CellColor::emptied() : color; }

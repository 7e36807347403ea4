#pragma once

#include "canvas/layers/EditorLayer.h"

#include <QPoint>
#include <optional>

/// What the tools show over the picture without having drawn it yet.
struct CanvasPreview {
    /// In canvas cells. Alpha 0 with any colour but 0 means that the cell will be emptied.
    LayerPixels cells;
    /// Shapes show as they will be, strokes half transparent.
    bool isOpaque = false;
    /// The cell under the pointer, with the footprint of the tool around it.
    std::optional<QPoint> hoveredCell;
    int brushSize = 1;
    QRgb brushColor = 0;
    /// The magnifier of the eyedropper.
    bool showsLoupe = false;
};

/// How the preview shows a cell that will take a colour.
constexpr QRgb previewOf(QRgb color) { return qAlpha(color) ? color : qRgba(255, 255, 255, 0); }

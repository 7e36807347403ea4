#pragma once

#include "canvas/drawing/Drawing.h"

/// Gives all cells of a rectangle one colour; 0 empties them.
void fillCells(LayerPixels &pixels, const QRect &area, QRgb color);

/// Draws previewed cells into the active layer as one undo step. Only cells inside the area count.
void drawPreviewedCells(Drawing &drawing, const LayerPixels &cells, const QRect &area);

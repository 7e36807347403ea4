#pragma once

#include "canvas/drawing/Drawing.h"

/// Gives all cells of a rectangle one colour, or empties them.
void fillCells(LayerPixels &pixels, const QRect &area, CellColor color);

/// Draws previewed cells into the active layer as one undo step. Only cells inside the area count.
void drawPreviewedCells(Drawing &drawing, const LayerPixels &cells, const QRect &area);

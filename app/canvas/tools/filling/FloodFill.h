#pragma once

#include "canvas/layers/EditorLayer.h"

/// Recolours the cells that are connected with the start by their sides and look like it. The start lies in the area.
void floodFill(LayerPixels &pixels, const QRect &area, QPoint start, CellColor color);

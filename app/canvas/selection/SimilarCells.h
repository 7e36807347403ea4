#pragma once

#include "canvas/selection/CellMask.h"
#include "canvas/tools/ToolSettings.h"

/// How far two colours lie apart for the eye, from 0 to 1.
double perceivedDistance(QRgb first, QRgb second);

/// The cells of the layer that are connected with a cell of the canvas by their sides and similar to it. None when it
/// is empty.
CellMask similarCells(const EditorLayer &layer, const QRect &canvas, QPoint start, SelectColorMatchMode mode,
                      int tolerance);

#pragma once

#include "canvas/layers/EditorLayer.h"
#include "canvas/tools/ToolBox.h"
#include "patterns/document/PatternDocument.h"

/// What a gradient runs through, in order.
QList<CellColor> gradientColors(const MultiColorSet &chosen, const QList<PixelColor> &palette);

/// The cells of an area, coloured from the start of a drag to its end. There is at least one colour.
LayerPixels gradientCells(GradientType type, const QList<CellColor> &colors, const QRect &area, QPoint start,
                          QPoint end);

#pragma once

#include "canvas/layers/EditorLayer.h"
#include "canvas/tools/ToolBox.h"
#include "patterns/document/PatternDocument.h"

/// What a spray mixes: the chosen colours, or the whole palette when fewer than two are chosen.
QList<CellColor> sprayColors(const MultiColorSet &chosen, const QList<PixelColor> &palette);

/// A disc of cells. An even spray mixes the colours in a fixed pattern; a random one hits every other cell.
void spray(EditorLayer &layer, const QRect &area, QPoint center, int radius, const QList<CellColor> &colors,
           bool isEven);

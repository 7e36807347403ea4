#pragma once

#include "canvas/layers/EditorLayer.h"

/// Chosen cells of the canvas.
using CellMask = TileGrid<bool>;

/// The cells of the layer that can be seen, within a part of the canvas.
CellMask paintedCells(const EditorLayer &layer, const QRect &area);

/// Takes cells to those that are chosen already, or out of them.
void choose(CellMask &mask, const CellMask &cells, bool isChosen = true);

/// Takes the chosen cells out of a layer. They keep their places in it.
LayerPixels takeCells(EditorLayer &layer, const CellMask &mask);

/// Paints them.
void fillMask(EditorLayer &layer, const CellMask &mask, CellColor color);

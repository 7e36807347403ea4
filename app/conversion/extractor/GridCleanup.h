#pragma once

#include "conversion/extractor/BeadPalette.h"

// What makes a pattern pleasant to bead. Cells on detail are spared more than the others.

/// Lets cells follow a clear majority around them.
void unifyBlocks(IndexGrid &grid, const CellGrid &cells, const PreparedPalette &palette);

/// Dissolves specks of up to `level` cells into the colour around them.
void cleanupTinyRegions(IndexGrid &grid, const CellGrid &cells, const PreparedPalette &palette, int level);

/// Keeps the most important colours, at least 4, and replaces the others by the nearest of them.
void reduceToBudget(IndexGrid &grid, const PreparedPalette &palette, int budget, const CellGrid &cells);

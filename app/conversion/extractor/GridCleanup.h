#pragma once

#include "conversion/extractor/BeadPalette.h"

// What makes a pattern pleasant to bead.

/// Gives each cell one of the beads. The nearer the evenness is to 1, the more neighbours miss the colour of a shaded
/// area in the same way, as they always do in a plain one: so a wall doesn't turn pinkish and bluish by turns.
IndexGrid mapCells(const CellGrid &cells, const PreparedPalette &palette, const std::vector<int> &beads,
                   double evenness);

/// Dissolves specks of up to `level` cells into the colour beside them that is most like theirs. The lower the level,
/// the more like it they must be, and at any level eyes and mouths stay.
void cleanupTinyRegions(IndexGrid &grid, const PreparedPalette &palette, int level);

/// Exchanges beads of which there are only a few for others that look alike. The fewer they are, the more they must
/// stand out to stay, as an eye does: each kind is a bag to buy.
void dropRareBeads(IndexGrid &grid, const CellGrid &cells, const PreparedPalette &palette);

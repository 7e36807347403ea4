#pragma once

#include "conversion/extractor/BeadPalette.h"

// What makes a pattern pleasant to bead.

/// Gives each cell one of the beads. With an evenness up to 1, neighbours miss the colour of an even area in the same
/// way, so that a wall doesn't turn pinkish and bluish by turns. Below 0 they make up for what the others miss, so that
/// their beads blend where colours shade into each other.
IndexGrid mapCells(const CellGrid &cells, const PreparedPalette &palette, const std::vector<int> &beads,
                   double evenness);

/// Dissolves specks of up to `level` cells into the colour beside them that is most like theirs. The lower the level,
/// the more like it they must be, and at any level eyes and mouths stay. Where beads blend, those that touch at their
/// corners are no specks.
void cleanupTinyRegions(IndexGrid &grid, const PreparedPalette &palette, int level, bool blends);

/// Exchanges beads of which there are only a few for others that look alike. The fewer they are, the more they must
/// stand out to stay, as an eye does: each kind is a bag to buy.
void dropRareBeads(IndexGrid &grid, const CellGrid &cells, const PreparedPalette &palette);

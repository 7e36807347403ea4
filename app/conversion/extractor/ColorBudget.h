#pragma once

#include "conversion/extractor/BeadPalette.h"

/// Chooses the beads that together show the cells best, at most as many as the budget says, but never fewer than 4.
/// Without cells there are none.
std::vector<int> reduceToBudget(const CellGrid &cells, const PreparedPalette &palette, int budget);

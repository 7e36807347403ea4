#pragma once

#include "conversion/extractor/CellGrid.h"

/// Finds the cells of the plain ground around the subject. A busy ground, or one that is gone already, gives none.
std::vector<bool> findBackground(const CellGrid &cells);

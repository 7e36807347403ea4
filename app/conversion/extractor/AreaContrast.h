#pragma once

#include "conversion/extractor/BeadPalette.h"

/// Keeps areas of a drawing apart that clearly differ, but whose colours the same bead shows best, or two that look
/// alike: else a house would vanish before the night sky. One of them gets another bead, which may be a new one as long
/// as fewer than `mostBeads` are chosen.
void keepAreasApart(IndexGrid &grid, const CellGrid &cells, const PreparedPalette &palette, std::vector<int> chosen,
                    int mostBeads);

#pragma once

#include "conversion/extractor/CellGrid.h"

/// Brings the cells down to about as many colours as the budget allows, all taken from the picture. Strong colours on
/// detail stay.
void quantizeCells(CellGrid &cells, int budget);

#pragma once

#include "conversion/extractor/CellGrid.h"

/// Gives the paper of a drawing one colour, however the light falls on it. Else it would become bands of different
/// beads.
void evenPaper(CellGrid &grid);

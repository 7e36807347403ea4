#pragma once

#include "conversion/extractor/CellGrid.h"

/// Gives the paper of a drawing one colour, however the light falls on it, and what is drawn there its own. Else they
/// would become bands of different beads. A faint pen becomes clearer.
void evenPaper(CellGrid &grid);

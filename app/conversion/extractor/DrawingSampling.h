#pragma once

#include "conversion/extractor/CellGrid.h"

#include <QImage>

/// Gives the cells of a drawing their main colours, or those of its lines. Says whether there is room for the lines:
/// else the means show more of the drawing.
bool takeMainColors(CellGrid &grid, const QImage &image);

#pragma once

#include "conversion/extractor/CellGrid.h"

#include <QImage>

/// Gives the cells of a drawing their main colours, or those of its lines. Says whether there is room for the lines:
/// else the means show more of the drawing.
bool takeMainColors(CellGrid &grid, const QImage &image);

/// How many beads a drawing needs on its longer side for its lines to have room; 0 if no pattern has so many.
int sideForLines(const QImage &image);

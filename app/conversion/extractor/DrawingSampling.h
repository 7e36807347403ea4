#pragma once

#include "conversion/extractor/CellGrid.h"

#include <QImage>

/// Gives the cells of a drawing their main colours, or those of its lines. Says whether one can still recognise it
/// among the lines: else the means show more of it.
bool takeMainColors(CellGrid &grid, const QImage &image);

/// How many beads a drawing needs on its longer side for its lines to have room, if so many are too few; 0 if no
/// pattern has that many.
int sideForLines(const QImage &image, int tooFew);

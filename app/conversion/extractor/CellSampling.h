#pragma once

#include "conversion/extractor/CellGrid.h"
#include "conversion/extractor/ExtractorProfiles.h"

#include <QImage>

/// Finds the colour under each bead of a picture in ARGB32, and evens out flat areas.
CellGrid buildCellGrid(const QImage &image, int columns, int rows, const ExtractorProfile &profile,
                       double structureFactor);

// Its steps, in their order.

QImage stretchContrast(const QImage &image, double strength, double maxGain);
CellGrid sampleCells(const QImage &image, int columns, int rows);
void markColorEdges(CellGrid &grid);
void smoothFlatRegions(CellGrid &grid, double threshold);

#pragma once

#include "conversion/extractor/CellGrid.h"

#include <QImage>

/// Finds the colour under each bead of a picture in ARGB32: for a photo the mean, its borders strengthened by the
/// sharpness, for a drawing the main colour or that of a line, or also the mean where the lines have no room.
CellGrid buildCellGrid(const QImage &image, int columns, int rows, bool isDrawn, double sharpness);

#pragma once

#include "conversion/engine/PaletteTable.h"
#include "core/tasks/Progress.h"

#include <QImage>

/// Gives each pixel of a picture in ARGB32 its place in the palette, row by row, or -1 where it is transparent.
QList<qint16> mapToPalette(const QImage &picture, const PaletteTable &palette, ImagePixelAlgorithm algorithm,
                           const Progress &progress = {});

#pragma once

#include "conversion/ImageConvertResult.h"
#include "patterns/colors/PaletteMatcher.h"

#include <QImage>

/// Gives the pixels of a drawing in ARGB32 real beads with the care that photos get: soft shades share a bead, and no
/// bead is there for a few cells only. A drawing of another size is made to fit. Without a limit of the colours, it has
/// as many as suit the size. The palette must not be empty.
ImageConvertResult beadPixelArt(const QImage &image, QSize size, const QList<PixelColor> &palette,
                                PaletteMatchAlgorithm algorithm, int mostColors = 0);

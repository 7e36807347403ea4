#pragma once

#include "exports/source/ExportSource.h"

/// The pattern in the middle of a soft ground of its own colours. A white or empty ground around its motif is left out;
/// the motif then stands there like a sticker.
QImage drawBlurredPoster(const ExportSource &source, QSize poster, double blur);

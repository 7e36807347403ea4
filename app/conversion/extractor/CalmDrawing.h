#pragma once

#include <QImage>

/// Takes from a drawing, with a pixel for each cell, what nobody wants beads for: the grain of its areas, and the mixed
/// colours where two areas meet. A drawing in few colours, as people draw it by hand, stays as it is.
QImage calmDrawing(const QImage &image);

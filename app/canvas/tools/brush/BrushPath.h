#pragma once

#include "canvas/tools/ToolSettings.h"

#include <QRect>

/// The cells of a straight line, both ends included.
QList<QPoint> lineCells(QPoint from, QPoint to);

/// The square that a brush covers. One of even size reaches further to the right and down.
QRect brushFootprint(QPoint cell, int size);

/// Cells together with their mirror images on the canvas.
QList<QRect> withMirrorImages(const QRect &cells, SymmetryMode symmetry, QSize canvas);

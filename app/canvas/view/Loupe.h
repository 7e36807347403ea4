#pragma once

#include "canvas/layers/EditorLayer.h"

#include <QImage>

/// The round magnifier of the eyedropper.
namespace Loupe {

constexpr double radius = 62;
/// With the ring around it.
constexpr double side = 2 * radius + 2;

/// 11 × 11 cells around the one that is picked.
QImage picture(const QList<EditorLayer> &layers, QSize canvas, QPoint cell, double pixelRatio);

/// Where it floats: above a position of the view, inside the shown part of the canvas.
QPointF centre(QPointF position, const QRectF &seenCanvas);

} // namespace Loupe

#pragma once

#include <QImage>
#include <QRectF>

/// What is seen of a picture through a window with round corners. The picture fills its place, which may reach beyond
/// the window. Painted pixel by pixel, because nothing else gives smooth corners without shaders.
QImage roundedPicture(const QImage &picture, const QRectF &place, QSizeF window, qreal radius, qreal ratio,
                      bool smooth);

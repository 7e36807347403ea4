#pragma once

#include <QImage>

/// Resizes a picture in ARGB32 so that each new pixel is the mean of what it covers. Transparent pixels don't colour
/// it.
QImage resizeByArea(const QImage &image, QSize size);

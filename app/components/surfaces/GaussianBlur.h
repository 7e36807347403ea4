#pragma once

#include <QImage>

/// The mask (Format_Alpha8), softened by a Gaussian curve of this standard deviation in pixels.
QImage blurredMask(const QImage &mask, qreal deviation);

#pragma once

#include <QImage>

/// A mask (Format_Alpha8) or a picture (Format_ARGB32_Premultiplied), softened by a Gaussian curve of this standard
/// deviation in pixels. Outside there is nothing. It takes as long as the deviation is large.
QImage blurred(const QImage &picture, qreal deviation);

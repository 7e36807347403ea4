#pragma once

#include <QImage>

/// The colour that a faint one has on white paper. It stays as faint.
QRgb onPaper(QRgb color);

/// Gives the parts of a picture in ARGB32 that one sees through, such as glass and shadows, the colour that they have
/// on white paper. Soft edges keep their own: there the paper is not part of the picture.
QImage seenOnPaper(const QImage &image);

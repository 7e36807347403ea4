#pragma once

#include "core/tasks/Progress.h"

#include <QImage>

// The colours that stand for a picture in ARGB32, the most frequent first. There are none when nothing in it is
// visible.

/// The picture's own colours. Those that fall on the same levels, `threshold` apart, become one: their mean.
QList<QRgb> extractSourcePalette(const QImage &picture, int limit, int threshold);

/// As many typical colours as wanted, or fewer. The same picture always gives the same.
QList<QRgb> buildAdaptivePalette(const QImage &picture, int count, const Progress &progress = {});

#pragma once

#include <QImage>

/// Softens a picture in ARGB32 a little, so that its noise doesn't end up as beads.
QImage preSmoothImage(const QImage &image);

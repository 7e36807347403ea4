#pragma once

#include "components/surfaces/SurfacePainter.h"

#include <functional>

/// One picture of a surface and the place that it fills, in the surface's own coordinates.
struct SurfaceLayer {
    /// Equal for equal pictures.
    QByteArray look;
    std::function<QImage()> paint;
    /// The picture's size before it is stretched to its place.
    QSizeF size;
    QRectF place;
};

/// How a window shows pictures: its pixels per unit, and whether it can stretch a small picture to a larger place.
struct PictureRules {
    qreal ratio = 1;
    bool canStretch = false;
};

SurfaceLayer bodyLayer(SurfaceBody body, const PictureRules &rules);
SurfaceLayer shadowLayer(SurfaceShadow shadow, QPointF offset, const PictureRules &rules);

#pragma once

#include "components/surfaces/RoundedShape.h"

#include <QBrush>
#include <QColor>
#include <QImage>

/// How a surface is filled and framed.
struct SurfaceBody {
    RoundedShape shape;
    QColor color;
    /// Colours between two points of the unit square; without stops the plain colour fills the surface.
    QGradientStops stops = {};
    QPointF gradientStart = {};
    QPointF gradientEnd = {};
    qreal borderWidth = 0;
    QColor borderColor = {};

    bool isVisible() const;
    QBrush brush() const;
};

struct SurfaceShadow {
    RoundedShape shape;
    QColor color;
    qreal blur = 0;

    /// Designs state a blur radius; it stands for a Gaussian curve of half that standard deviation.
    qreal deviation() const { return blur / 2; }
    /// How far the softened edge reaches to either side of the outline.
    qreal reach() const { return 3 * deviation(); }
};

/// The pictures show the shape at `ratio` pixels per unit, with a margin of so many pixels on every side.
QSize pictureSize(QSizeF shape, qreal ratio, int margin);
QImage paintBody(const SurfaceBody &body, qreal ratio, int margin);
QImage paintShadow(const SurfaceShadow &shadow, qreal ratio, int margin);

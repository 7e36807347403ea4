#pragma once

#include <QPainterPath>
#include <QSizeF>
#include <array>

/// A rectangle with a radius for each corner, clockwise from the top left.
struct RoundedShape {
    QSizeF size;
    std::array<qreal, 4> radii = {};

    /// The same shape with radii that fit its size: too large ones give a stadium.
    RoundedShape fitted() const;
    /// The shape whose outline runs outside this one at an even distance, or inside for a negative distance.
    RoundedShape grownBy(qreal distance) const;

    qreal largestRadius() const;
    QPainterPath path(QPointF topLeft = {}) const;
};

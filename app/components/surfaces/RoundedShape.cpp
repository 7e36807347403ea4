/*
 * Computes with rectangles that have round corners: fits the radii to the size, grows or shrinks
 * the shape, and makes its outline. path() takes the radii as they are, so a shape whose radii may
 * be too large goes through fitted() first.
 */
#include "RoundedShape.h"

#include <algorithm>

RoundedShape RoundedShape::fitted() const
{
    const auto [topLeft, topRight, bottomRight, bottomLeft] = radii;
    // All radii shrink by the same share. At 100 by 40 with radii of 30, the corners need 60 of
    // the 40 on the short sides, so each radius becomes 30 * 40 / 60 = 20.
    qreal share = 1;
    for (const auto &[side, corners] : {std::pair(size.width(), topLeft + topRight),
                                        {size.width(), bottomLeft + bottomRight},
                                        {size.height(), topLeft + bottomLeft},
                                        {size.height(), topRight + bottomRight}}) {
        if (corners > side)
            share = std::min(share, side / corners);
    }
    RoundedShape shape = *this;
    for (qreal &radius : shape.radii)
        radius *= share;
    return shape;
}

RoundedShape RoundedShape::grownBy(qreal distance) const
{
    RoundedShape shape = {{std::max(0.0, size.width() + 2 * distance), std::max(0.0, size.height() + 2 * distance)},
                          radii};
    // A sharp corner stays sharp however far the shape grows.
    for (qreal &radius : shape.radii)
        radius = radius > 0 ? std::max(0.0, radius + distance) : 0;
    return shape;
}

qreal RoundedShape::largestRadius() const { return *std::ranges::max_element(radii); }

QPainterPath RoundedShape::path(QPointF topLeft) const
{
    const QRectF box(topLeft, size);
    const QPointF corners[] = {box.topLeft(), box.topRight(), box.bottomRight(), box.bottomLeft()};
    const QPointF inwards[] = {{1, 1}, {-1, 1}, {-1, -1}, {1, -1}};
    QPainterPath path({box.left(), box.top() + radii[0]});
    for (int i = 0; i < 4; ++i) {
        const qreal radius = radii[i];
        const QPointF centre = corners[i] + inwards[i] * radius;
        const QRectF circle(centre.x() - radius, centre.y() - radius, 2 * radius, 2 * radius);
        // Angles count against the clock from the right, so the arcs start at 180, 90, 0 and -90
        // and turn clockwise. arcTo() also draws the straight side that leads to its start.
        if (radius > 0)
            path.arcTo(circle, 180 - 90 * i, -90);
        else
            path.lineTo(corners[i]);
    }
    path.closeSubpath();
    return path;
}

/*
 * Paints the picture at its place into a transparent image of the window's size in pixels, then
 * erases what lies outside the round corners.
 */
#include "RoundedPicture.h"

#include "components/surfaces/RoundedShape.h"

#include <QPainter>

QImage roundedPicture(const QImage &picture, const QRectF &place, QSizeF window, qreal radius, qreal ratio, bool smooth)
{
    // A painter cannot work on an empty image, so there is at least one pixel.
    QImage result((window * ratio).toSize().expandedTo({1, 1}), QImage::Format_ARGB32_Premultiplied);
    result.fill(Qt::transparent);
    QPainter painter(&result);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setRenderHint(QPainter::SmoothPixmapTransform, smooth);
    painter.scale(ratio, ratio);

    painter.drawImage(place, picture);

    QPainterPath outside;
    outside.addRect({{}, window});
    const RoundedShape corners = {window, {radius, radius, radius, radius}};
    outside.addPath(corners.fitted().path()); // leaves only what lies between the two
    // Takes away as much as the fill covers, so a pixel half covered by the edge stays half
    // visible.
    painter.setCompositionMode(QPainter::CompositionMode_DestinationOut);
    painter.fillPath(outside, Qt::black);
    return result;
}

#include "RoundedPicture.h"

#include "components/surfaces/RoundedShape.h"

#include <QPainter>

QImage roundedPicture(const QImage &picture, const QRectF &place, QSizeF window, qreal radius, qreal ratio, bool smooth)
{
    QImage result((window * ratio).toSize().expandedTo({1, 1}), QImage::Format_ARGB32_Premultiplied);
    result.fill(Qt::transparent);
    QPainter painter(&result);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setRenderHint(QPainter::SmoothPixmapTransform, smooth);
    painter.scale(ratio, ratio);

    QBrush brush(picture);
    brush.setTransform(QTransform::fromTranslate(place.x(), place.y())
                           .scale(place.width() / picture.width(), place.height() / picture.height()));
    QPainterPath seen;
    seen.addRect(place & QRectF({}, window));
    const RoundedShape corners = {window, {radius, radius, radius, radius}};
    painter.fillPath(corners.fitted().path().intersected(seen), brush);
    return result;
}

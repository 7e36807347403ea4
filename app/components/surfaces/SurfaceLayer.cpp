#include "SurfaceLayer.h"

#include <QDataStream>
#include <QIODevice>
#include <cmath>

/// The shortest length that shows both ends whole, with a few even pixels between them.
static qreal paintedLength(qreal length, qreal end, qreal ratio)
{
    return std::min(length, (2 * std::ceil(end * ratio) + 2) / ratio);
}

static QDataStream &operator<<(QDataStream &stream, const RoundedShape &shape)
{
    stream << shape.size;
    for (const qreal radius : shape.radii)
        stream << radius;
    return stream;
}

/// The layer of a picture that shows `painted` with a margin, for a shape of the size `whole` at `topLeft`.
static SurfaceLayer layer(QSizeF painted, QSizeF whole, QPointF topLeft, qreal ratio, int margin)
{
    const qreal room = margin / ratio;
    const QRectF place = QRectF(topLeft, whole).adjusted(-room, -room, room, room);
    return {.look = {}, .paint = {}, .size = QSizeF(pictureSize(painted, ratio, margin)) / ratio, .place = place};
}

SurfaceLayer bodyLayer(SurfaceBody body, const PictureRules &rules)
{
    const int margin = 1; // smooths the edges of a turned or shrunk surface
    const QSizeF whole = body.shape.size;
    if (rules.canStretch) {
        // A gradient can be stretched only across its direction.
        const qreal end = std::max(body.shape.largestRadius(), body.borderWidth);
        if (body.stops.isEmpty() || body.gradientStart.x() == body.gradientEnd.x())
            body.shape.size.setWidth(paintedLength(whole.width(), end, rules.ratio));
        if (body.stops.isEmpty() || body.gradientStart.y() == body.gradientEnd.y())
            body.shape.size.setHeight(paintedLength(whole.height(), end, rules.ratio));
    }
    SurfaceLayer result = layer(body.shape.size, whole, {}, rules.ratio, margin);
    QDataStream(&result.look, QIODevice::WriteOnly)
        << 'b' << rules.ratio << body.shape << body.color.rgba() << body.borderWidth << body.borderColor.rgba()
        << body.stops << body.gradientStart << body.gradientEnd;
    result.paint = [=, ratio = rules.ratio] { return paintBody(body, ratio, margin); };
    return result;
}

SurfaceLayer shadowLayer(SurfaceShadow shadow, QPointF offset, const PictureRules &rules)
{
    // A soft picture needs few pixels: it looks the same when it is enlarged.
    const qreal ratio = shadow.blur > 0 ? std::min(rules.ratio, 4 / shadow.deviation()) : rules.ratio;
    const int margin = int(std::ceil(shadow.reach() * ratio)) + 1;
    const QSizeF whole = shadow.shape.size;
    if (rules.canStretch) {
        const qreal end = shadow.shape.largestRadius() + shadow.reach();
        shadow.shape.size = {paintedLength(whole.width(), end, ratio), paintedLength(whole.height(), end, ratio)};
    }
    SurfaceLayer result = layer(shadow.shape.size, whole, offset, ratio, margin);
    QDataStream(&result.look, QIODevice::WriteOnly)
        << 's' << ratio << shadow.shape << shadow.color.rgba() << shadow.blur;
    result.paint = [=] { return paintShadow(shadow, ratio, margin); };
    return result;
}

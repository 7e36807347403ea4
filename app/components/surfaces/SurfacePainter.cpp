#include "SurfacePainter.h"

#include "components/surfaces/GaussianBlur.h"

#include <QPainter>
#include <cmath>

QSize pictureSize(QSizeF shape, qreal ratio, int margin)
{
    // The tolerance keeps a rounding error from adding a pixel.
    const auto pixels = [&](qreal length) { return int(std::ceil(length * ratio - 0.001)) + 2 * margin; };
    return {pixels(shape.width()), pixels(shape.height())};
}

bool SurfaceBody::isVisible() const
{
    return !stops.isEmpty() || color.alpha() > 0 || (borderWidth > 0 && borderColor.alpha() > 0);
}

QBrush SurfaceBody::brush() const
{
    if (stops.isEmpty())
        return color;
    const auto inShape = [this](QPointF unit) {
        return QPointF(unit.x() * shape.size.width(), unit.y() * shape.size.height());
    };
    QLinearGradient gradient(inShape(gradientStart), inShape(gradientEnd));
    gradient.setStops(stops);
    return gradient;
}

QImage paintBody(const SurfaceBody &body, qreal ratio, int margin)
{
    QImage picture(pictureSize(body.shape.size, ratio, margin), QImage::Format_ARGB32_Premultiplied);
    picture.fill(Qt::transparent);
    QPainter painter(&picture);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.translate(margin, margin);
    painter.scale(ratio, ratio);

    const bool hasBorder = body.borderWidth > 0 && body.borderColor.alpha() > 0;
    // Under an opaque border the fill ends halfway, else its colour would shine through at the smoothed edge.
    const qreal inset = hasBorder && body.borderColor.alpha() == 255 ? body.borderWidth / 2 : 0;
    painter.fillPath(body.shape.grownBy(-inset).path({inset, inset}), body.brush());
    if (hasBorder) {
        // An outline of its own direction leaves the inside free without darkening thin corners.
        QPainterPath frame = body.shape.path();
        frame.setFillRule(Qt::WindingFill);
        frame.addPath(body.shape.grownBy(-body.borderWidth).path({body.borderWidth, body.borderWidth}).toReversed());
        painter.fillPath(frame, body.borderColor);
    }
    return picture;
}

QImage paintShadow(const SurfaceShadow &shadow, qreal ratio, int margin)
{
    if (shadow.blur <= 0)
        return paintBody({.shape = shadow.shape, .color = shadow.color}, ratio, margin);
    QImage mask(pictureSize(shadow.shape.size, ratio, margin), QImage::Format_Alpha8);
    mask.fill(0);
    QPainter maskPainter(&mask);
    maskPainter.setRenderHint(QPainter::Antialiasing);
    maskPainter.translate(margin, margin);
    maskPainter.scale(ratio, ratio);
    maskPainter.fillPath(shadow.shape.path(), Qt::black);
    maskPainter.end();

    QImage picture(mask.size(), QImage::Format_ARGB32_Premultiplied);
    picture.fill(shadow.color);
    QPainter painter(&picture);
    painter.setCompositionMode(QPainter::CompositionMode_DestinationIn);
    painter.drawImage(0, 0, blurred(mask, shadow.deviation() * ratio));
    return picture;
}

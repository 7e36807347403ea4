/*
 * Draws a round light, either straight onto a given painter or as a picture of its own for the
 * Glow item. The item hands showLayers() a closure that paints, along with a key made of the
 * values that the picture depends on.
 */
#include "Glow.h"

#include "components/surfaces/SurfaceNode.h"

#include <QDataStream>
#include <QIODevice>
#include <QPainter>

void paintGlow(QPainter &painter, QPointF center, qreal radius, const QColor &color)
{
    // The same colour without opacity: an alpha of 36 in the center has fallen to 18 at half the
    // radius.
    QColor end = color;
    end.setAlpha(0);
    QRadialGradient light(center, radius);
    light.setColorAt(0, color);
    light.setColorAt(1, end);
    painter.setPen(Qt::NoPen);
    painter.setBrush(light);
    painter.drawEllipse(center, radius, radius);
}

static QImage paintLight(int diameter, const QColor &color)
{
    QImage picture(diameter, diameter, QImage::Format_ARGB32_Premultiplied);
    // A new QImage holds arbitrary pixels, and the circle leaves the corners untouched.
    picture.fill(Qt::transparent);
    QPainter painter(&picture);
    const qreal radius = diameter / 2.;
    paintGlow(painter, {radius, radius}, radius, color);
    return picture;
}

QSGNode *Glow::updatePaintNode(QSGNode *before, UpdatePaintNodeData *)
{
    QList<SurfaceLayer> layers;
    // The width alone decides. Below half a unit it rounds to 0, and the list of layers stays
    // empty.
    if (const int diameter = qRound(width()); diameter > 0) {
        // It has no edge that would need the pixels of a finer screen.
        SurfaceLayer light = {.look = {},
                              .paint = [=, color = m_color] { return paintLight(diameter, color); },
                              .size = QSizeF(diameter, diameter),
                              .place = QRectF(0, 0, diameter, diameter)};
        // Whatever else paintLight() comes to depend on has to go in here too, before the layer is
        // copied into the list.
        QDataStream(&light.look, QIODevice::WriteOnly) << 'g' << diameter << m_color;
        layers << light;
    }
    return showLayers(before, *window(), layers);
}

/*
 * Paints 120 faint stars and then a glow over them, scaled to the item.
 */
#include "StarField.h"

#include "components/decoration/Glow.h"

#include <QPainter>
#include <QRandomGenerator>

// Takes the generator by value and draws four numbers per star, always in this order; the radius
// lies between 0.4 and 1.6, the opacity between 0.08 and 0.36.
static void drawStars(QPainter &painter, QSizeF size, QRandomGenerator random)
{
    for (int star = 0; star < 120; ++star) {
        const double x = size.width() * random.generateDouble();
        const double y = size.height() * random.generateDouble();
        const double radius = 0.4 + 1.2 * random.generateDouble();
        painter.setBrush(QColor::fromRgbF(1, 1, 1, float(0.08 + 0.28 * random.generateDouble())));
        painter.drawEllipse({x, y}, radius, radius);
    }
}

void StarField::paint(QPainter *painter)
{
    painter->setRenderHint(QPainter::Antialiasing);
    painter->setPen(Qt::NoPen);
    // A fixed seed keeps each star at its relative place when the item is painted again.
    constexpr quint32 sameStars = 20261111;
    drawStars(*painter, size(), QRandomGenerator(sameStars));

    paintGlow(*painter, {0.5 * width(), 0.35 * height()}, 0.6 * width(), QColor(0x4B, 0x3B, 0x8F, 51));
}

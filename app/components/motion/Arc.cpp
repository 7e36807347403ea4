#include "Arc.h"

#include <QPainter>

Arc::Arc(QQuickItem *parent)
    : QQuickPaintedItem(parent)
{
    setAntialiasing(true);
    connect(this, &Arc::changed, this, [this] { update(); });
}

void Arc::paint(QPainter *painter)
{
    constexpr int fullTurn = 360 * 16;
    const qreal inset = m_thickness / 2;
    painter->setPen(QPen(m_color, m_thickness, Qt::SolidLine, Qt::RoundCap));
    painter->drawArc(boundingRect().adjusted(inset, inset, -inset, -inset), qRound((0.25 - m_start) * fullTurn),
                     qRound(-m_sweep * fullTurn));
}

#include "Arc.h"

#include <QPainter>

Arc::Arc(QQuickItem *parent)
    : QQuickPaintedItem(parent)
{
    setAntialiasing(true);
    connect(this, &Arc::changed, this, [this] { update(); });
}

QBrush Arc::brush() const
{
    if (m_colors.isEmpty())
        return m_color;
    QConicalGradient around(boundingRect().center(), 90);
    for (int i = 0; i < m_colors.size(); ++i)
        around.setColorAt(1 - i / (m_colors.size() - 1.0), m_colors[i].value<QColor>()); // it runs the other way
    return around;
}

void Arc::paint(QPainter *painter)
{
    constexpr int fullTurn = 360 * 16;
    const qreal inset = m_thickness / 2;
    painter->setPen(QPen(brush(), m_thickness, Qt::SolidLine, Qt::RoundCap));
    painter->drawArc(boundingRect().adjusted(inset, inset, -inset, -inset), qRound((0.25 - m_start) * fullTurn),
                     qRound(-m_sweep * fullTurn));
}

#pragma once

#include "components/surfaces/DrawnItem.h"

#include <QColor>

class QPainter;

/// A light of this colour that fades towards the edge of a circle.
void paintGlow(QPainter &painter, QPointF center, qreal radius, const QColor &color);

/// Such a light, as wide as the item.
class Glow : public DrawnItem {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QColor color MEMBER m_color NOTIFY changed)

public:
    using DrawnItem::DrawnItem;

protected:
    QSGNode *updatePaintNode(QSGNode *before, UpdatePaintNodeData *) override;

private:
    QColor m_color;
};

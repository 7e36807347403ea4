#pragma once

#include "components/surfaces/DrawnItem.h"
#include "components/surfaces/Shadow.h"
#include "components/surfaces/SurfacePainter.h"

#include <QPointer>
#include <QQmlListProperty>

/// The background of every card, button and panel: a fill or gradient with round corners, a border and shadows.
/// Surfaces that look alike share their pictures, whatever their size.
class Surface : public DrawnItem {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QColor color MEMBER m_color NOTIFY changed)

    /// One radius for all corners; a corner's own radius goes before it unless negative.
    Q_PROPERTY(qreal radius MEMBER m_radius NOTIFY changed)
    Q_PROPERTY(qreal topLeftRadius MEMBER m_topLeftRadius NOTIFY changed)
    Q_PROPERTY(qreal topRightRadius MEMBER m_topRightRadius NOTIFY changed)
    Q_PROPERTY(qreal bottomRightRadius MEMBER m_bottomRightRadius NOTIFY changed)
    Q_PROPERTY(qreal bottomLeftRadius MEMBER m_bottomLeftRadius NOTIFY changed)

    /// The border lies inside the bounds.
    Q_PROPERTY(qreal borderWidth MEMBER m_borderWidth NOTIFY changed)
    Q_PROPERTY(QColor borderColor MEMBER m_borderColor NOTIFY changed)

    /// At least two colours replace the plain one. They run from the start to the end, both in shares of the size,
    /// evenly unless gradientStops gives each a place between 0 and 1.
    Q_PROPERTY(QVariantList gradientColors MEMBER m_gradientColors NOTIFY changed)
    Q_PROPERTY(QVariantList gradientStops MEMBER m_gradientStops NOTIFY changed)
    Q_PROPERTY(QPointF gradientStart MEMBER m_gradientStart NOTIFY changed)
    Q_PROPERTY(QPointF gradientEnd MEMBER m_gradientEnd NOTIFY changed)

    /// Drawn below the fill, outside the bounds, the first one lowest.
    Q_PROPERTY(QQmlListProperty<Shadow> shadows READ shadows)

public:
    using DrawnItem::DrawnItem;

    QQmlListProperty<Shadow> shadows();

protected:
    QSGNode *updatePaintNode(QSGNode *before, UpdatePaintNodeData *) override;

private:
    RoundedShape shape() const;
    QGradientStops gradient() const;

    QColor m_color = Qt::transparent;
    qreal m_radius = 0;
    qreal m_topLeftRadius = -1;
    qreal m_topRightRadius = -1;
    qreal m_bottomRightRadius = -1;
    qreal m_bottomLeftRadius = -1;
    qreal m_borderWidth = 0;
    QColor m_borderColor = Qt::transparent;
    QVariantList m_gradientColors;
    QVariantList m_gradientStops;
    QPointF m_gradientStart = {0, 0};
    QPointF m_gradientEnd = {0, 1};
    QList<QPointer<Shadow>> m_shadows;
};

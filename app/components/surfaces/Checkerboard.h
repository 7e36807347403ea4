#pragma once

#include "components/surfaces/DrawnItem.h"

#include <QColor>

/// Squares of two colours, which stand for "nothing here" behind pictures with see-through parts.
class Checkerboard : public DrawnItem {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qreal cellSize MEMBER m_cellSize NOTIFY changed)
    Q_PROPERTY(qreal radius MEMBER m_radius NOTIFY changed)
    Q_PROPERTY(QColor firstColor MEMBER m_firstColor NOTIFY changed)
    Q_PROPERTY(QColor secondColor MEMBER m_secondColor NOTIFY changed)

public:
    using DrawnItem::DrawnItem;

protected:
    QSGNode *updatePaintNode(QSGNode *before, UpdatePaintNodeData *) override;

private:
    qreal m_cellSize = 8;
    qreal m_radius = 0;
    QColor m_firstColor = Qt::white;
    QColor m_secondColor = Qt::lightGray;
};

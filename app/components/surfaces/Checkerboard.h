#pragma once

#include <QColor>
#include <QQuickItem>

/// Squares of two colours, which stand for "nothing here" behind pictures with see-through parts.
class Checkerboard : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qreal cellSize MEMBER m_cellSize NOTIFY changed)
    Q_PROPERTY(qreal radius MEMBER m_radius NOTIFY changed)
    Q_PROPERTY(QColor firstColor MEMBER m_firstColor NOTIFY changed)
    Q_PROPERTY(QColor secondColor MEMBER m_secondColor NOTIFY changed)

public:
    explicit Checkerboard(QQuickItem *parent = nullptr);

signals:
    void changed();

protected:
    void geometryChange(const QRectF &now, const QRectF &before) override;
    QSGNode *updatePaintNode(QSGNode *before, UpdatePaintNodeData *) override;

private:
    qreal m_cellSize = 8;
    qreal m_radius = 0;
    QColor m_firstColor = Qt::white;
    QColor m_secondColor = Qt::lightGray;
};

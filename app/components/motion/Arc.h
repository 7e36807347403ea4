#pragma once

#include <QColor>
#include <QQuickPaintedItem>

/// A part of a circle, drawn inside its bounds. It starts at the top when `start` is 0, and runs clockwise;
/// both are shares of a full turn.
class Arc : public QQuickPaintedItem {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QColor color MEMBER m_color NOTIFY changed)
    /// Several replace the plain one. They run evenly around the whole circle.
    Q_PROPERTY(QVariantList colors MEMBER m_colors NOTIFY changed)
    Q_PROPERTY(qreal thickness MEMBER m_thickness NOTIFY changed)
    Q_PROPERTY(qreal start MEMBER m_start NOTIFY changed)
    Q_PROPERTY(qreal sweep MEMBER m_sweep NOTIFY changed)

public:
    explicit Arc(QQuickItem *parent = nullptr);

    void paint(QPainter *painter) override;

signals:
    void changed();

private:
    QBrush brush() const;

    QColor m_color = Qt::black;
    QVariantList m_colors;
    qreal m_thickness = 2;
    qreal m_start = 0;
    qreal m_sweep = 1;
};

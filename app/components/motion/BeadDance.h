#pragma once

#include <QColor>
#include <QQuickPaintedItem>

/// One moment of the program's loading animation, in a single colour. The phase runs from 0 to 1.
class BeadDance : public QQuickPaintedItem {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(qreal phase MEMBER m_phase NOTIFY changed)
    Q_PROPERTY(QColor color MEMBER m_color NOTIFY changed)

public:
    explicit BeadDance(QQuickItem *parent = nullptr);

    void paint(QPainter *painter) override;

signals:
    void changed();

private:
    qreal m_phase = 0;
    QColor m_color = Qt::black;
};

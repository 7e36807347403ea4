#pragma once

#include <QQuickPaintedItem>

/// Faint stars and a violet glow, for a ground that is as dark as the night.
class StarField : public QQuickPaintedItem {
    Q_OBJECT
    QML_ELEMENT

public:
    using QQuickPaintedItem::QQuickPaintedItem;

    void paint(QPainter *painter) override;
};

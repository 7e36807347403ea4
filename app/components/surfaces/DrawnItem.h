#pragma once

#include <QQuickItem>

/// A view that draws itself, and anew whenever one of its properties, its size or the screen changes. Those who derive
/// from it have their properties tell so with `changed`, and an updatePaintNode.
class DrawnItem : public QQuickItem {
    Q_OBJECT

public:
    explicit DrawnItem(QQuickItem *parent = nullptr);

signals:
    void changed();

protected:
    void geometryChange(const QRectF &now, const QRectF &before) override;
    void itemChange(ItemChange change, const ItemChangeData &data) override;
};

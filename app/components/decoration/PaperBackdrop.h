#pragma once

#include <QQuickItem>

/// Warm paper behind a page: ruled, or squared with a grid. Pages of one size share the picture of it. Only the light
/// theme has it.
class PaperBackdrop : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(bool grid MEMBER m_grid NOTIFY changed)

public:
    explicit PaperBackdrop(QQuickItem *parent = nullptr);

signals:
    void changed();

protected:
    void geometryChange(const QRectF &now, const QRectF &before) override;
    void itemChange(ItemChange change, const ItemChangeData &data) override;
    QSGNode *updatePaintNode(QSGNode *before, UpdatePaintNodeData *) override;

private:
    bool m_grid = false;
};

#pragma once

#include <QQuickItem>

/// A frame around a cell, half dark and half light, so that it shows on every colour.
class CellMark : public QQuickItem {
public:
    explicit CellMark(QQuickItem *parent);

    /// Around an area of the parent. That of tiny cells keeps a size that can be seen.
    void surround(const QRectF &area);

protected:
    void geometryChange(const QRectF &geometry, const QRectF &before) override;
    QSGNode *updatePaintNode(QSGNode *node, UpdatePaintNodeData *) override;
};

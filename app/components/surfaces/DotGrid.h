#pragma once

#include <QColor>
#include <QQuickItem>

/// Faint dots at even distances, like the pegs of a board.
class DotGrid : public QQuickItem {
    Q_OBJECT
    QML_ELEMENT

    Q_PROPERTY(QColor color MEMBER m_color NOTIFY changed)

public:
    explicit DotGrid(QQuickItem *parent = nullptr);

signals:
    void changed();

protected:
    void geometryChange(const QRectF &now, const QRectF &before) override;
    QSGNode *updatePaintNode(QSGNode *before, UpdatePaintNodeData *) override;

private:
    QColor m_color;
};

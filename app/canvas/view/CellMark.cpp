/*
 * Paints two nested rings of four bars, white outside and dark inside. The item is made large
 * enough for both rings to lie around the area, and painting needs nothing but its bounds.
 */
#include "CellMark.h"

#include "canvas/view/CanvasNodes.h"

constexpr double lineWidth = 2;
constexpr double smallest = 6;

CellMark::CellMark(QQuickItem *parent)
    : QQuickItem(parent)
{
    setFlag(ItemHasContents);
    setVisible(false);
}

void CellMark::surround(const QRectF &area)
{
    // Two rings of 2 on both sides add 8: an area of 20 becomes 28, while one of 3 counts as 6 and
    // becomes 14.
    const QSizeF size = area.size().expandedTo({smallest, smallest}) + QSizeF(4, 4) * lineWidth;
    setSize(size);
    setPosition(area.center() - QPointF(size.width(), size.height()) / 2);
}

void CellMark::geometryChange(const QRectF &geometry, const QRectF &before)
{
    QQuickItem::geometryChange(geometry, before);
    update();
}

static QList<Bar> frame(const QRectF &area, QRgb color)
{
    const QRectF inner = area.adjusted(lineWidth, lineWidth, -lineWidth, -lineWidth);
    // The upper and lower bars span the full width, the other two fit between them, so no corner
    // is painted twice.
    return {{{area.topLeft(), QPointF(area.right(), inner.top())}, color},
            {{QPointF(area.left(), inner.bottom()), area.bottomRight()}, color},
            {{QPointF(area.left(), inner.top()), inner.bottomLeft()}, color},
            {{inner.topRight(), QPointF(area.right(), inner.bottom())}, color}};
}

QSGNode *CellMark::updatePaintNode(QSGNode *node, UpdatePaintNodeData *)
{
    auto *bars = static_cast<BarNodes *>(node);
    if (!bars)
        bars = new BarNodes;
    const QRectF area = boundingRect();
    bars->show(*window(),
               frame(area, 0xFFFFFFFF)
                   + frame(area.adjusted(lineWidth, lineWidth, -lineWidth, -lineWidth), 0xFF0F172A));
    return bars;
}

/*
 * Asks for a repaint when a property, the size or the pixel ratio changes.
 */
#include "DrawnItem.h"

DrawnItem::DrawnItem(QQuickItem *parent)
    : QQuickItem(parent)
{
    // Without this flag Qt Quick does not call updatePaintNode().
    setFlag(ItemHasContents);
    connect(this, &DrawnItem::changed, this, &QQuickItem::update);
}

void DrawnItem::geometryChange(const QRectF &now, const QRectF &before)
{
    QQuickItem::geometryChange(now, before);
    // A mere move needs no new picture.
    if (now.size() != before.size())
        update();
}

void DrawnItem::itemChange(ItemChange change, const ItemChangeData &data)
{
    QQuickItem::itemChange(change, data);
    if (change == ItemDevicePixelRatioHasChanged)
        update();
}

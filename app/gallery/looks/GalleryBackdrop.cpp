/*
 * Fills the item with a dark radial gradient and lets StarField draw over it.
 */
#include "GalleryBackdrop.h"

#include <QPainter>

GalleryBackdrop::GalleryBackdrop(QQuickItem *parent)
    : StarField(parent)
{
    // Holds because paint() covers the whole item with opaque colours.
    setOpaquePainting(true);
}

void GalleryBackdrop::paint(QPainter *painter)
{
    const double shorter = std::min(width(), height());
    QRadialGradient sky({0.5 * width(), 0.4 * height()}, 1.1 * shorter);
    sky.setStops({{0, 0xFF19132B}, {0.5, 0xFF100C20}, {1, 0xFF0B0818}});
    painter->fillRect(boundingRect(), sky);
    StarField::paint(painter);
}

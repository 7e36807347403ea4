/*
 * Draws the board as a texture with one pixel per cell, which the scene graph enlarges to the size
 * of the item. With round corners the board is painted in full size instead, because a picture
 * this coarse has no pixels for a curve. The node is kept between updates and gets a new texture
 * each time.
 */
#include "Checkerboard.h"

#include "components/surfaces/RoundedPicture.h"

#include <QQuickWindow>
#include <QSGImageNode>
#include <cmath>

/// One pixel per cell: the picture is enlarged without smoothing.
static QImage paintCells(QSize cells, const QColor &first, const QColor &second)
{
    QImage picture(cells, QImage::Format_ARGB32_Premultiplied);
    for (int y = 0; y < cells.height(); ++y) {
        for (int x = 0; x < cells.width(); ++x)
            picture.setPixelColor(x, y, (x + y) % 2 == 0 ? first : second);
    }
    return picture;
}

QSGNode *Checkerboard::updatePaintNode(QSGNode *before, UpdatePaintNodeData *)
{
    if (size().isEmpty() || m_cellSize <= 0) {
        delete before;
        return nullptr;
    }
    auto *node = before ? static_cast<QSGImageNode *>(before) : window()->createImageNode();
    // A width of 20 with cells of 8 makes 2.5 cells: the picture has 3 pixels, of which 2.5 are
    // shown, so the last cell is cut and not squeezed.
    const QSizeF cells = size() / m_cellSize;
    const QSize whole(int(std::ceil(cells.width())), int(std::ceil(cells.height())));
    QImage picture = paintCells(whole, m_firstColor, m_secondColor);
    QRectF seen({}, cells);
    if (m_radius > 0) {
        const QRectF place({}, QSizeF(whole) * m_cellSize);
        picture = roundedPicture(picture, place, size(), m_radius, window()->effectiveDevicePixelRatio(), false);
        seen = picture.rect();
    }
    node->setOwnsTexture(true);
    node->setTexture(window()->createTextureFromImage(picture));
    node->setFiltering(QSGTexture::Nearest);
    node->setSourceRect(seen);
    node->setRect(boundingRect());
    return node;
}

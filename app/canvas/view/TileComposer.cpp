#include "TileComposer.h"

#include "canvas/view/Blend.h"

QList<const EditorLayer *> layersToCompose(const QList<EditorLayer> &layers)
{
    QList<const EditorLayer *> visible;
    for (const EditorLayer &layer : layers) {
        if (layer.isVisible && layer.opacity > 0)
            visible.append(&layer);
    }
    std::ranges::stable_sort(visible, {}, &EditorLayer::zIndex);
    return visible;
}

namespace {

/// Takes layers from the highest to the lowest, and needs none that lies below opaque cells.
class TilePicture {
public:
    TilePicture(TilePosition tile, const QRect &canvas)
        : m_cells(tile.cells() & canvas)
        , m_corner(tile.cells().topLeft())
        , m_uncovered(m_cells.width() * m_cells.height())
    {
    }

    bool isCovered() const { return m_uncovered == 0; }

    void drawBelow(const LayerPixels &pixels, QPoint offset, double opacity)
    {
        const QPoint place = offset - m_corner;
        pixels.visit(m_cells.translated(-offset), [&](int x, int y, QRgb color) {
            const uint alpha = uint(qAlpha(color) * opacity);
            if (alpha == 0)
                return;
            if (image.isNull())
                clear();
            QRgb &pixel = m_pixels[(y + place.y()) * TilePosition::side + x + place.x()];
            if (qAlpha(pixel) == 255)
                return;
            const QRgb below = alpha == 255 ? color : qPremultiply((color & 0xFFFFFF) | alpha << 24);
            pixel = pixel ? blend(pixel, below) : below;
            m_uncovered -= qAlpha(pixel) == 255;
        });
    }

    QImage image;

private:
    void clear()
    {
        image = QImage(TilePosition::side, TilePosition::side, QImage::Format_ARGB32_Premultiplied);
        image.fill(Qt::transparent);
        m_pixels = reinterpret_cast<QRgb *>(image.bits());
    }

    QRect m_cells;
    QPoint m_corner;
    QRgb *m_pixels = nullptr;
    int m_uncovered;
};

} // namespace

QImage composeTile(const QList<const EditorLayer *> &layers, TilePosition tile, const QRect &canvas)
{
    TilePicture picture(tile, canvas);
    for (auto layer = layers.rbegin(); layer != layers.rend() && !picture.isCovered(); ++layer) {
        const QPoint offset((*layer)->offsetX, (*layer)->offsetY);
        picture.drawBelow((*layer)->pixels, offset, std::min((*layer)->opacity, 1.0));
    }
    return picture.image;
}

QImage pictureOfTile(const LayerPixels &pixels, TilePosition tile, const QRect &canvas)
{
    TilePicture picture(tile, canvas);
    picture.drawBelow(pixels, {}, 1);
    return picture.image;
}

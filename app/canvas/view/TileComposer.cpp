#include "TileComposer.h"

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

/// Source over destination, both premultiplied.
static QRgb blend(QRgb source, QRgb destination)
{
    const uint rest = 255 - qAlpha(source);
    const auto channel = [rest](int above, int below) { return above + int((below * rest + 127) / 255); };
    return qRgba(channel(qRed(source), qRed(destination)), channel(qGreen(source), qGreen(destination)),
                 channel(qBlue(source), qBlue(destination)), channel(qAlpha(source), qAlpha(destination)));
}

static void drawCells(QImage &image, const LayerPixels &pixels, QPoint offset, double opacity, TilePosition tile,
                      const QRect &canvas)
{
    const QPoint corner = tile.cells().topLeft();
    pixels.visit((tile.cells() & canvas).translated(-offset), [&](int x, int y, QRgb color) {
        const uint alpha = uint(qAlpha(color) * opacity);
        if (alpha == 0)
            return;
        if (image.isNull()) {
            image = QImage(TilePosition::side, TilePosition::side, QImage::Format_ARGB32_Premultiplied);
            image.fill(Qt::transparent);
        }
        const QPoint place = QPoint(x, y) + offset - corner;
        auto *pixel = reinterpret_cast<QRgb *>(image.scanLine(place.y())) + place.x();
        const QRgb source = qPremultiply((color & 0xFFFFFF) | alpha << 24);
        *pixel = alpha == 255 ? source : blend(source, *pixel);
    });
}

QImage composeTile(const QList<const EditorLayer *> &layers, TilePosition tile, const QRect &canvas)
{
    QImage image;
    for (const EditorLayer *layer : layers) {
        const QPoint offset(layer->offsetX, layer->offsetY);
        drawCells(image, layer->pixels, offset, std::min(layer->opacity, 1.0), tile, canvas);
    }
    return image;
}

QImage pictureOfTile(const LayerPixels &pixels, TilePosition tile, const QRect &canvas)
{
    QImage image;
    drawCells(image, pixels, {}, 1, tile, canvas);
    return image;
}

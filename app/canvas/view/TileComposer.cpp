/*
 * Flattens layers into premultiplied pixels, tile by tile. composeTile() goes from the top layer
 * down and lets drawBelow() fill in under what is there, so it can stop once the whole tile is
 * opaque; pictureOfLayers() joins such tiles into one image.
 */
#include "TileComposer.h"

#include "canvas/view/Blend.h"

/// Draws cells of a layer below what is there. Tells how many pixels that made opaque.
static int drawBelow(TilePicture &picture, const QRect &cells, const LayerPixels &pixels, QPoint offset, double opacity)
{
    int covered = 0;
    // In the layer's own coordinates. With an offset the area can touch several tiles of the
    // layer, so it is visited part by part; a missing tile leaves its part as it is.
    visitTiles(cells.translated(-offset), [&](TilePosition position, const QRect &part) {
        const LayerPixels::Tile *tile = pixels.tile(position);
        for (int y = part.top(); tile && y <= part.bottom(); ++y) {
            const CellColor *colors = &tile->cells[LayerPixels::placeOf(part.left(), y)];
            QRgb *shown = &picture.pixels[LayerPixels::placeOf(part.left() + offset.x(), y + offset.y())];
            for (int i = 0; i < part.width(); ++i) {
                const QRgb color = colors[i].look();
                const uint alpha = opacity < 1 ? uint(qAlpha(color) * opacity) : uint(qAlpha(color));
                // An opaque pixel is skipped from here on, so it is counted as covered just once,
                // even over several layers.
                if (alpha == 0 || qAlpha(shown[i]) == 255)
                    continue;
                const QRgb below = alpha == 255 ? color : qPremultiply((color & 0xFFFFFF) | alpha << 24);
                shown[i] = shown[i] ? blendPremultiplied(shown[i], below) : below;
                covered += qAlpha(shown[i]) == 255;
                picture.isEmpty = false;
            }
        }
    });
    return covered;
}

TilePicture composeTile(const QList<const EditorLayer *> &layers, TilePosition tile, const QRect &canvas)
{
    TilePicture picture;
    const QRect cells = tile.cells() & canvas;
    // A tile outside the canvas has no cells, so no layer is visited and the picture stays empty.
    int uncovered = cells.width() * cells.height();
    // What lies below opaque cells is not needed.
    for (auto layer = layers.rbegin(); layer != layers.rend() && uncovered > 0; ++layer) {
        const QPoint offset((*layer)->offsetX, (*layer)->offsetY);
        uncovered -= drawBelow(picture, cells, (*layer)->pixels, offset, (*layer)->opacity);
    }
    return picture;
}

TilePicture pictureOfTile(const LayerPixels &pixels, TilePosition tile, const QRect &canvas)
{
    TilePicture picture;
    drawBelow(picture, tile.cells() & canvas, pixels, {}, 1);
    return picture;
}

QImage pictureOfLayers(const QList<EditorLayer> &layers, const QRect &canvas)
{
    const auto visible = layersToCompose(layers);
    QImage image(canvas.size(), QImage::Format_ARGB32_Premultiplied);
    visitTiles(canvas, [&](TilePosition tile, const QRect &cells) {
        const TilePicture picture = composeTile(visible, tile, canvas);
        for (int y = cells.top(); y <= cells.bottom(); ++y) {
            const QRgb *row = &picture.pixels[LayerPixels::placeOf(cells.left(), y)];
            // Rows and columns of the canvas serve as those of the image, so the canvas has to
            // start at (0, 0).
            std::copy_n(row, cells.width(), reinterpret_cast<QRgb *>(image.scanLine(y)) + cells.left());
        }
    });
    return image;
}

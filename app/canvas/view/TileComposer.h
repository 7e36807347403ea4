#pragma once

#include "canvas/layers/EditorLayer.h"

#include <QImage>

/// A tile of the canvas as the eye sees it: for each cell a premultiplied pixel, at the place that it has in the tile.
struct TilePicture {
    std::array<QRgb, TilePosition::side * TilePosition::side> pixels{};
    bool isEmpty = true;
};

/// Takes the layers from the lowest to the highest.
TilePicture composeTile(const QList<const EditorLayer *> &layers, TilePosition tile, const QRect &canvas);

/// A tile of cells that lie in canvas coordinates already.
TilePicture pictureOfTile(const LayerPixels &pixels, TilePosition tile, const QRect &canvas);

/// The whole canvas with a pixel for each cell.
QImage pictureOfLayers(const QList<EditorLayer> &layers, const QRect &canvas);

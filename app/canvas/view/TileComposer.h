#pragma once

#include "canvas/layers/EditorLayer.h"

#include <QImage>

/// The layers from the lowest to the highest, without those that don't show.
QList<const EditorLayer *> layersToCompose(const QList<EditorLayer> &layers);

/// A tile of the canvas as the eye sees it, one pixel for each cell. Null when nothing is painted there.
QImage composeTile(const QList<const EditorLayer *> &layers, TilePosition tile, const QRect &canvas);

/// The same for cells that lie in canvas coordinates already.
QImage pictureOfTile(const LayerPixels &pixels, TilePosition tile, const QRect &canvas);

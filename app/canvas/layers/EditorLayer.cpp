#include "EditorLayer.h"

QSet<TilePosition> canvasTilesUnder(TilePosition layerTile, const EditorLayer &layer)
{
    const QRect cells = layerTile.cells().translated(layer.offsetX, layer.offsetY);
    const auto first = TilePosition::ofCell(cells.left(), cells.top());
    const auto last = TilePosition::ofCell(cells.right(), cells.bottom());
    return {first, {last.column, first.row}, {first.column, last.row}, last};
}

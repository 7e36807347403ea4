/*
 * Compares layers and finds out which cells are seen where layers lie over each other.
 * layersToCompose() leaves out what is not seen and sorts the rest from the lowest to the highest.
 * The two functions after it expect that order and go through it from the top, so the first cell
 * with a look hides those below.
 */
#include "EditorLayer.h"

bool EditorLayer::operator==(const EditorLayer &other) const
{
    return settings() == other.settings() && offsetX == other.offsetX && offsetY == other.offsetY
        && LayerPixels::tilesThatDiffer(pixels, other.pixels).isEmpty();
}

// The pointers lead into the given list, which must outlive them and stay unchanged as long as
// they are used.
QList<const EditorLayer *> layersToCompose(const QList<EditorLayer> &layers)
{
    QList<const EditorLayer *> visible;
    for (const EditorLayer &layer : layers) {
        if (layer.isSeen())
            visible.append(&layer);
    }
    // Stable, so layers with the same zIndex keep their order in the list.
    std::ranges::stable_sort(visible, {}, &EditorLayer::zIndex);
    return visible;
}

CellColor seenCell(const QList<const EditorLayer *> &layers, QPoint cell)
{
    for (auto layer = layers.rbegin(); layer != layers.rend(); ++layer) {
        // From the canvas into the layer: with an offset of 3, canvas cell 5 shows cell 2 of the
        // layer.
        const CellColor seen = (*layer)->pixels.at(cell.x() - (*layer)->offsetX, cell.y() - (*layer)->offsetY);
        if (seen.look())
            return seen;
    }
    return {};
}

// The result holds the area row by row. In one 4 wide, the cell 1 to the right and 2 down is at 2
// * 4 + 1 = 9.
std::vector<CellColor> seenCells(const QList<const EditorLayer *> &layers, const QRect &area)
{
    std::vector<CellColor> seen(size_t(area.width()) * size_t(area.height()));
    for (auto layer = layers.rbegin(); layer != layers.rend(); ++layer) {
        const QPoint offset((*layer)->offsetX, (*layer)->offsetY);
        visitTiles(area.translated(-offset), [&](TilePosition position, const QRect &part) {
            const LayerPixels::Tile *tile = (*layer)->pixels.tile(position);
            // Without a tile the loop does not run, and the layers below fill that part.
            for (int y = part.top(); tile && y <= part.bottom(); ++y) {
                const CellColor *colors = &tile->cells[LayerPixels::placeOf(part.left(), y)];
                // Back from the layer to the area: with an offset of 3 and an area that starts at
                // 4, layer cell 2 is canvas cell 5 and lies at place 1.
                const QPoint place = QPoint(part.left(), y) + offset - area.topLeft();
                CellColor *row = &seen[size_t(place.y() * area.width() + place.x())];
                for (int i = 0; i < part.width(); ++i) {
                    if (row[i] == CellColor() && colors[i].look())
                        row[i] = colors[i];
                }
            }
        });
    }
    return seen;
}

#include "EditorLayer.h"

bool EditorLayer::operator==(const EditorLayer &other) const
{
    return settings() == other.settings() && offsetX == other.offsetX && offsetY == other.offsetY
        && LayerPixels::tilesThatDiffer(pixels, other.pixels).isEmpty();
}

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

CellColor seenCell(const QList<const EditorLayer *> &layers, QPoint cell)
{
    for (auto layer = layers.rbegin(); layer != layers.rend(); ++layer) {
        const CellColor seen = (*layer)->pixels.at(cell.x() - (*layer)->offsetX, cell.y() - (*layer)->offsetY);
        if (seen.look())
            return seen;
    }
    return {};
}

#include "EditorLayer.h"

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

QRgb seenColor(const QList<const EditorLayer *> &layers, QPoint cell)
{
    for (auto layer = layers.rbegin(); layer != layers.rend(); ++layer) {
        if (const QRgb color = (*layer)->pixels.at(cell.x() - (*layer)->offsetX, cell.y() - (*layer)->offsetY).look())
            return color;
    }
    return 0;
}

#include "Drawing.h"

template <class Place> static LayerPixels rearranged(const LayerPixels &pixels, Place place)
{
    LayerPixels result;
    pixels.visit([&](int x, int y, CellColor color) {
        const QPoint target = place(x, y);
        result.set(target.x(), target.y(), color);
    });
    return result;
}

// The offset is flipped and turned like the cells: then the layer stays over the same part of the canvas, and without
// its offset it looks as if it had never been moved.
void Drawing::flipLayer()
{
    draw([this](EditorLayer &layer) {
        layer.pixels = rearranged(layer.pixels, [this](int x, int y) { return QPoint(m_size.width() - 1 - x, y); });
        layer.offsetX = -layer.offsetX;
    });
}

// What comes to lie outside the canvas stays in the layer, so that further turns bring it back.
void Drawing::rotateLayer()
{
    draw([this](EditorLayer &layer) {
        layer.pixels = rearranged(layer.pixels, [this](int x, int y) { return QPoint(m_size.height() - 1 - y, x); });
        layer.offsetX = -std::exchange(layer.offsetY, layer.offsetX);
    });
}

void Drawing::resetLayerOffset()
{
    if (!letsUserMove())
        return;
    beginStep();
    changeActiveLayer([](EditorLayer &layer) { layer.offsetX = layer.offsetY = 0; });
    endStep();
}

void Drawing::clearLayer()
{
    draw([](EditorLayer &layer) { layer.pixels.clear(); });
}

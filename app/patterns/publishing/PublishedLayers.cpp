#include "PublishedLayers.h"

/// Copies the cells that lie on the canvas.
static void addCells(LayerCells &cells, const PatternLayer &layer, QSize canvas, QPoint shift)
{
    QList<LayerCells::Number> numbers{0};
    for (const QString &code : layer.pixels.texts())
        numbers += cells.numberOf(code);
    const QRect area = QRect({}, canvas).translated(-layer.offsetX, -layer.offsetY);
    layer.pixels.numbers().visit(area, [&](int x, int y, LayerCells::Number number) {
        cells.editNumbers().set(x + shift.x(), y + shift.y(), numbers[number]);
    });
}

static PatternLayer mergeVisibleLayers(QList<PatternLayer> layers, QSize canvas, const QString &name)
{
    std::ranges::stable_sort(layers, {}, &PatternLayer::zIndex);
    PatternLayer merged{.id = layers.first().id, .name = name};
    for (const PatternLayer &layer : std::as_const(layers)) {
        if (layer.isVisible)
            addCells(merged.pixels, layer, canvas, {layer.offsetX, layer.offsetY});
    }
    return merged;
}

PatternDocument normalizeLayersForPublish(PatternDocument document, const PublishedLayers &layers)
{
    const QSize canvas(document.width, document.height);
    for (PatternFrame &frame : document.frames) {
        if (layers.areMerged && !frame.layers.isEmpty()) {
            frame.layers = {mergeVisibleLayers(frame.layers, canvas, layers.mergedName)};
            continue;
        }
        for (PatternLayer &layer : frame.layers) {
            const QPoint offset(layer.offsetX, layer.offsetY);
            LayerCells cells;
            addCells(cells, layer, canvas, layers.haveNoOffsets ? offset : QPoint());
            layer.pixels = cells;
            if (layers.haveNoOffsets)
                layer.offsetX = layer.offsetY = 0;
        }
    }
    return document;
}

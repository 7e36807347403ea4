/*
 * Prepares the layers of a document for publishing, frame by frame. Layers are merged first, if
 * that is wanted, and then the cells of each remaining layer are copied into fresh ones, which
 * drops what lies outside the canvas. The copy also moves the cells when offsets are to vanish, so
 * cutting and moving take one pass.
 */
#include "PublishedLayers.h"

#include "patterns/rendering/FramePicture.h"

/// Copies the cells that lie on the canvas.
static void addCells(LayerCells &cells, const PatternLayer &layer, QSize canvas, QPoint shift)
{
    // The texts of a layer are numbered from 1, so the leading 0 makes each old number the index
    // of its new one.
    QList<LayerCells::Number> numbers{0};
    for (const QString &code : layer.pixels.texts())
        numbers += cells.numberOf(code);
    // Cells are stored without the offset. With a canvas 10 wide and an offset of 3, columns -3 to
    // 6 are on it.
    const QRect area = QRect({}, canvas).translated(-layer.offsetX, -layer.offsetY);
    layer.pixels.numbers().visit(area, [&](int x, int y, LayerCells::Number number) {
        cells.editNumbers().set(x + shift.x(), y + shift.y(), numbers[number]);
    });
}

static PatternLayer mergeVisibleLayers(const QList<PatternLayer> &layers, const QList<PixelColor> &palette,
                                       const QString &name)
{
    // Needs at least one layer, which the caller checks. The merged layer takes over the id of the
    // lowest one.
    const PatternLayer &lowest = *std::ranges::min_element(layers, {}, &PatternLayer::zIndex);
    return {.id = lowest.id, .name = name, .pixels = flatten(palette, layers)};
}

PatternDocument normalizeLayersForPublish(PatternDocument document, const PublishedLayers &layers)
{
    const QSize canvas(document.width, document.height);
    for (PatternFrame &frame : document.frames) {
        if (layers.areMerged && !frame.layers.isEmpty())
            frame.layers = {mergeVisibleLayers(frame.layers, document.colors, layers.mergedName)};
        for (PatternLayer &layer : frame.layers) {
            const QPoint offset(layer.offsetX, layer.offsetY);
            LayerCells cells;
            // The cells take over the offset before it is cleared: column 2 with an offset of 3
            // becomes column 5 with none.
            addCells(cells, layer, canvas, layers.haveNoOffsets ? offset : QPoint());
            layer.pixels = cells;
            if (layers.haveNoOffsets)
                layer.offsetX = layer.offsetY = 0;
        }
    }
    return document;
}

/*
 * Changes the contents of whole layers: mirrors, turns, clears, fades and merges them. What
 * concerns the cells of one layer goes through draw(), while flipping the canvas and merging build
 * a changed list of layers and hand it on as a single step. Where cells are rearranged, the offset
 * has to follow the same rule, or the picture would jump on the canvas.
 */
#include "Drawing.h"

#include "canvas/layers/MovedCells.h"

// The offset is flipped and turned like the cells: then the layer stays over the same part of the canvas, and without
// its offset it looks as if it had never been moved.
static void flip(EditorLayer &layer, QSize canvas, Qt::Orientation direction)
{
    if (direction == Qt::Horizontal) {
        // In a canvas 10 wide, cell 2 goes to 9 - 2 = 7. With an offset of 3 it was seen at 5 and
        // is now seen at 7 - 3 = 4, which is 5 mirrored.
        layer.pixels =
            rearranged(layer.pixels, [&](QPoint cell) { return QPoint(canvas.width() - 1 - cell.x(), cell.y()); });
        layer.offsetX = -layer.offsetX;
    } else {
        layer.pixels =
            rearranged(layer.pixels, [&](QPoint cell) { return QPoint(cell.x(), canvas.height() - 1 - cell.y()); });
        layer.offsetY = -layer.offsetY;
    }
}

void Drawing::flipLayer(Qt::Orientation direction)
{
    draw([&](EditorLayer &layer) { flip(layer, m_size, direction); });
}

void Drawing::flipCanvas(Qt::Orientation direction)
{
    // Also true when there are no layers. If only some are locked, those stay as they are and the
    // others are flipped.
    if (std::ranges::all_of(layers(), &EditorLayer::isLocked)) {
        refuse("editorLayerLockedHint");
        return;
    }
    QList<EditorLayer> flipped = layers();
    for (EditorLayer &layer : flipped) {
        if (!layer.isLocked)
            flip(layer, m_size, direction);
    }
    setLayers(flipped);
}

// What comes to lie outside the canvas stays in the layer, so that further turns bring it back.
void Drawing::rotateLayer()
{
    draw([this](EditorLayer &layer) {
        layer.pixels =
            rearranged(layer.pixels, [this](QPoint cell) { return QPoint(m_size.height() - 1 - cell.y(), cell.x()); });
        // The exchange puts the old offsetX into offsetY and hands back the old offsetY, so (3, 1)
        // becomes (-1, 3), the same quarter turn that the cells make.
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

void Drawing::fadeLayer(double opacity)
{
    if (!activeLayer())
        return;
    LayersState faded = m_state;
    faded.layers[faded.activeIndex].opacity = opacity;
    // Within an open step the new opacity is only shown, because stepTo() would end that step and
    // make one of its own for each change.
    if (isInStep())
        show(faded);
    else
        stepTo(faded);
}

void Drawing::mergeLayer(const QString &id)
{
    const EditorLayer *upper = findLayer(id);
    // The index of the layer, taken from its address in the list. An unknown id and the lowest
    // layer both give 0, as neither has a layer below to merge into.
    const auto place = upper ? upper - layers().constData() : 0;
    if (place == 0)
        return;
    EditorLayer merged = layers()[place - 1];
    const auto isOpen = [](const EditorLayer &layer) { return layer.isVisible && !layer.isLocked; };
    if (!isOpen(*upper) || !isOpen(merged)) {
        refuse("editorMergeLayersHint");
        return;
    }
    if (!upper->isSeen() || !merged.isSeen()) {
        refuse("editorMergeFadedHint");
        return;
    }
    // Keeps the upper cells where they are seen. With offsets of 5 above and 2 below the way is 3:
    // upper cell 1, seen at 6, becomes cell 4 of the lower layer.
    const QPoint way(upper->offsetX - merged.offsetX, upper->offsetY - merged.offsetY);
    moveCells(upper->pixels, merged.pixels, [way](QPoint cell) { return cell + way; });
    merged.opacity = std::max(merged.opacity, upper->opacity);

    // The id of the upper layer goes away, so if that one was active, the lower one takes its
    // place.
    const QString active = m_state.activeId() == id ? merged.id : m_state.activeId();
    QList<EditorLayer> rest = layers();
    rest[place - 1] = merged;
    rest.removeAt(place);
    stepTo(stateWith(rest, active));
}

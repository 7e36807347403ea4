/*
 * Takes cells into the floating state, changes them there and brings them down to layers. letFloat
 * and putBack hand setLayers the new layers and the new selection together; apply changes the
 * active layer and the state within one step. Whatever is put down passes through landing(), which
 * cuts it to the canvas.
 */
#include "CanvasSelection.h"

#include "canvas/drawing/Drawing.h"
#include "canvas/tools/CellPainting.h"
#include "patterns/document/DocumentIds.h"

QList<EditorLayer> CanvasSelection::layersWith(EditorLayer added) const
{
    // Replaces the id that asLayer took over from the floating cells.
    added.id = newId();
    return m_drawing.layers() + QList{added};
}

QList<EditorLayer> CanvasSelection::settledLayers() const
{
    const FloatingCells &floating = m_state.floating;
    QList<EditorLayer> layers = m_drawing.layers();
    const auto source = std::ranges::find(layers, floating.sourceId, &EditorLayer::id);
    // Cells that came from elsewhere name no source, so they too become a layer of their own.
    if (isFloating() && source == layers.end()) // it may have been deleted since
        return layersWith(floating.asLayer(m_drawing.area()));
    // Lays back what was lifted, not what floats now: moves, turns and paint since then are
    // dropped.
    if (isFloating())
        layCells(source->pixels, {}, floating.lifted);
    return layers;
}

bool CanvasSelection::letFloat(const LayerPixels &cells, QPoint way)
{
    FloatingCells floating = FloatingCells::of(cells);
    // Checked before settling, so that a call with nothing to show leaves what floats already
    // untouched.
    if (floating.isEmpty())
        return false;
    floating.place += way;
    floating.id = newId();
    floating.name = m_drawing.activeLayerName();
    // settledLayers() still reads the old floating cells from m_state. The mask is not passed on,
    // so nothing stays chosen.
    m_drawing.setLayers(settledLayers(), {.region = m_state.region, .floating = floating});
    return true;
}

void CanvasSelection::putBack()
{
    // Placed cells must not go through settledLayers(), which would keep them as a new layer.
    if (isFloating())
        m_drawing.setLayers(isPlaced() ? m_drawing.layers() : settledLayers(), {.region = m_state.region});
}

void CanvasSelection::moveTo(QPoint place)
{
    change([&](SelectionState &state) { state.floating.place = place; });
}

void CanvasSelection::moveBy(int columns, int rows)
{
    // The step is left open, so a repeated key finds it and joins in.
    if (!m_drawing.isInStep())
        m_drawing.beginStep();
    moveTo(place() + QPoint(columns, rows));
}

void CanvasSelection::transform(const std::function<void(FloatingCells &)> &change)
{
    if (isFloating())
        changeInStep([&](SelectionState &state) { change(state.floating); });
}

void CanvasSelection::magnify()
{
    // From 1 the scale goes to 2, 4 and 8, where canMagnify() stops it; halving thus leaves no
    // remainder.
    if (canMagnify())
        transform([](FloatingCells &floating) { floating.scale *= 2; });
}

void CanvasSelection::shrink()
{
    if (canShrink())
        transform([](FloatingCells &floating) { floating.scale /= 2; });
}

void CanvasSelection::mirror() { transform(&FloatingCells::mirror); }

void CanvasSelection::flip() { transform(&FloatingCells::flip); }

void CanvasSelection::turn() { transform(&FloatingCells::turn); }

LayerPixels CanvasSelection::landing()
{
    const LayerPixels cells = m_state.floating.placedIn(m_drawing.area());
    // The callers stop on an empty result, so the cells keep floating and can be moved back.
    if (cells.isEmpty())
        emit m_drawing.changeRefused("selectionOutsideHint");
    return cells;
}

void CanvasSelection::apply()
{
    if (!isFloating() || !m_drawing.letsUserEdit())
        return;
    const LayerPixels cells = landing();
    if (cells.isEmpty())
        return;
    m_drawing.beginStep();
    m_drawing.changeActiveLayer([&](EditorLayer &layer) {
        layCells(layer.pixels, {layer.offsetX, layer.offsetY}, cells);
    });
    // This also drops cells beyond the canvas, which landing() left out.
    change([](SelectionState &state) { state.floating = {}; });
    m_drawing.endStep();
}

void CanvasSelection::applyToNewLayer(const QString &name)
{
    // landing() is asked only when cells float, else the user would get its hint for nothing.
    const LayerPixels cells = isFloating() ? landing() : LayerPixels();
    if (cells.isEmpty())
        return;
    EditorLayer layer;
    layer.name = name;
    // These have places of the canvas already, so the offset of the new layer stays 0.
    layer.pixels = cells;
    m_drawing.setLayers(layersWith(layer), {.region = m_state.region});
}

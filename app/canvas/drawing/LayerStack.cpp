/*
 * Changes the list of layers in steps that can be undone. The methods for single layers make a
 * changed copy of the list and give it to setLayers(), which adds the active layer and passes the
 * whole state to stepTo(). That is where the step is remembered and then shown, so the layers in
 * use are not touched before.
 */
#include "Drawing.h"

#include "patterns/document/DocumentIds.h"

void Drawing::stepTo(const LayersState &state, const SelectionState &selection)
{
    // Ends a step that is still open, so that it does not run into this one.
    endStep();
    LayersState next = state;
    // Composing sorts by zIndex, so it must follow the order of the list, from 0 for the lowest.
    // Without this, a layer that was moved would still be drawn at its old height.
    for (int place = 0; place < next.layers.size(); ++place)
        next.layers[place].zIndex = place;
    // First, since whoever hears of the new layers may cancel a gesture, and with it the step that is open.
    remember(present(), {m_size, next, selection});
    show(next);
    m_selection.show(selection);
}

void Drawing::setLayers(const QList<EditorLayer> &layers, const QString &activeId)
{
    // An empty id means that the active layer stays the same.
    stepTo(stateWith(layers, activeId.isEmpty() ? m_state.activeId() : activeId));
}

void Drawing::setLayers(const QList<EditorLayer> &layers, const SelectionState &selection)
{
    stepTo(stateWith(layers, m_state.activeId()), selection);
}

void Drawing::addEmptyLayer(const QString &name)
{
    EditorLayer layer;
    layer.id = newId();
    layer.name = name;
    setLayers(layers() + QList{layer});
}

void Drawing::copyLayer(const QString &id, const QString &name)
{
    const EditorLayer *source = findLayer(id);
    if (!source)
        return;
    EditorLayer copy = *source;
    // Layers are found by their id, so the copy needs its own. All but id and name stays as in the
    // source, also the offset and the lock.
    copy.id = newId();
    copy.name = name;
    setLayers(layers() + QList{copy});
}

void Drawing::removeLayer(const QString &id)
{
    // The last layer can't be removed.
    if (!findLayer(id) || layers().size() == 1)
        return;
    QList<EditorLayer> rest = layers();
    rest.removeIf([&](const EditorLayer &layer) { return layer.id == id; });
    setLayers(rest);
}

void Drawing::moveLayer(int from, int to)
{
    const auto exists = [this](int index) { return index >= 0 && index < layers().size(); };
    if (from == to || !exists(from) || !exists(to))
        return;
    QList<EditorLayer> moved = layers();
    // The layers between both places move up by one: a, b, c becomes b, c, a for a move from 0 to
    // 2.
    moved.move(from, to);
    setLayers(moved);
}

QList<EditorLayer> Drawing::layersWith(const QString &id, const std::function<void(EditorLayer &)> &change) const
{
    QList<EditorLayer> changed = layers();
    const auto layer = std::ranges::find(changed, id, &EditorLayer::id);
    // An unknown id gives the list back unchanged.
    if (layer != changed.end())
        change(*layer);
    return changed;
}

void Drawing::renameLayer(const QString &id, const QString &name)
{
    setLayers(layersWith(id, [&](EditorLayer &layer) { layer.name = name; }));
}

void Drawing::showLayer(const QString &id, bool isVisible)
{
    setLayers(layersWith(id, [&](EditorLayer &layer) { layer.isVisible = isVisible; }));
}

void Drawing::lockLayer(const QString &id, bool isLocked)
{
    setLayers(layersWith(id, [&](EditorLayer &layer) { layer.isLocked = isLocked; }));
}

/*
 * Holds the state of the picture and turns changes into signals and undo steps. Changes of layers
 * pass through show(), which compares the old state with the new one and announces either the
 * whole list or just the tiles that look different. A step is the pair of moments before and after
 * it: beginStep keeps the first, endStep hands both to the history, and undo and redo travel
 * between them. Size, layers and selection belong to a moment, so they are taken back together.
 */
#include "Drawing.h"

#include "canvas/drawing/CanvasTiles.h"
#include "patterns/colors/HexColor.h"

#include <QColor>

void Drawing::open(QSize size, const QList<EditorLayer> &layers)
{
    // A start left over from the old picture would let the next endStep record a step that leads
    // back into it.
    m_stepStart.reset();
    m_history.clear();
    emit historyChanged();
    m_selection.show({});
    if (std::exchange(m_size, size) != size)
        emit sizeChanged();
    const auto seen = std::ranges::find_if(layers, &EditorLayer::isSeen); // nobody can draw on the others
    m_state = {layers, seen == layers.end() ? 0 : int(seen - layers.begin())};
    ++m_revision;
    emit layersChanged();
    emit activeLayerChanged();
}

void Drawing::resize(const QSize &size)
{
    // A step under way is closed first, so that the resizing becomes a step of its own.
    endStep();
    const DrawingMoment before = present();
    showSize(size);
    remember(before, present());
}

void Drawing::showSize(QSize size)
{
    if (size == m_size)
        return;
    setBounds(std::nullopt); // they could leave nothing to draw on
    m_size = size;
    emit sizeChanged();
    ++m_revision;
    emit layersChanged();
}

const EditorLayer *Drawing::findLayer(const QString &id) const
{
    const auto layer = std::ranges::find(layers(), id, &EditorLayer::id);
    return layer == layers().end() ? nullptr : &*layer;
}

void Drawing::setActiveLayerIndex(int index)
{
    if (std::exchange(m_state.activeIndex, index) != index)
        emit activeLayerChanged();
}

QString Drawing::activeLayerName() const { return activeLayer() ? activeLayer()->name : "-"; }

const EditorLayer *Drawing::editableLayer() const
{
    const EditorLayer *layer = activeLayer();
    return layer && layer->isSeen() && !layer->isLocked ? layer : nullptr;
}

// Returns false so that it can stand behind an || as the last resort of a check.
bool Drawing::refuse(const QString &textKey)
{
    emit changeRefused(textKey);
    return false;
}

// letsUserMove comes first because it makes sure that there is an active layer to ask for its
// lock. At most one of the hints is sent.
bool Drawing::letsUserEdit() { return letsUserMove() && (!activeLayer()->isLocked || refuse("editorLayerLockedHint")); }

bool Drawing::letsUserMove()
{
    return activeLayer() && (activeLayer()->isSeen() || refuse(unseenHint(*activeLayer())));
}

void Drawing::changeActiveLayer(const std::function<void(EditorLayer &)> &change)
{
    // The change works on a copy, so show() still has the old state to compare with.
    LayersState state = m_state;
    change(state.layers[state.activeIndex]);
    show(state);
}

void Drawing::draw(const std::function<void(EditorLayer &)> &change)
{
    if (!letsUserEdit())
        return;
    beginStep();
    changeActiveLayer(change);
    endStep();
}

void Drawing::changeLayer(const QString &id, const std::function<void(EditorLayer &)> &change)
{
    show({layersWith(id, change), m_state.activeIndex});
}

void Drawing::beginStep()
{
    endStep();
    m_stepStart = present();
}

void Drawing::endStep()
{
    // The start is emptied as it is taken, so a second endStep does nothing.
    if (const auto start = std::exchange(m_stepStart, std::nullopt))
        remember(*start, present());
}

void Drawing::cancelStep()
{
    if (const auto start = std::exchange(m_stepStart, std::nullopt)) {
        // The layers go back, but the layer that is active now stays so if it existed at the
        // start.
        show(stateWith(start->layers.layers, m_state.activeId()));
        m_selection.show(start->selection);
    }
}

void Drawing::remember(const DrawingMoment &before, const DrawingMoment &after)
{
    // The active layer is left out of the comparison: merely choosing another one is no step.
    if (before.size == after.size && before.layers.layers == after.layers.layers && before.selection == after.selection)
        return;
    m_history.push(before, after);
    emit historyChanged();
}

void Drawing::undo()
{
    bool isDone = false;
    emit aboutToUndo(&isDone);
    if (isDone)
        return;
    // Work under way becomes a step first, so it is what this undo takes back.
    endStep();
    if (const auto entry = m_history.undo())
        travel(entry->after, entry->before);
}

void Drawing::redo()
{
    endStep();
    if (const auto entry = m_history.redo())
        travel(entry->before, entry->after);
}

void Drawing::travel(const DrawingMoment &from, const DrawingMoment &to)
{
    // The size goes first, because showSize drops the region; the selection shown below brings it
    // back.
    showSize(to.size);
    // The user keeps the layer that he has chosen since; only what the step itself chose is taken back.
    const QString active = m_state.activeId();
    show(stateWith(to.layers.layers, active == from.layers.activeId() ? to.layers.activeId() : active));
    m_selection.show(to.selection);
    emit historyChanged();
}

QVariantList Drawing::colorsForQml() const
{
    QVariantList colors;
    for (const PixelColor &entry : m_colors)
        colors += paintForQml(entry.code, colorOf(entry));
    return colors;
}

void Drawing::setColors(const QList<PixelColor> &colors)
{
    m_colors = colors;
    emit colorsChanged();
}

void Drawing::setBounds(std::optional<QRect> bounds)
{
    SelectionState state = m_selection.state();
    state.region = bounds;
    m_selection.show(state);
}

LayersState Drawing::stateWith(const QList<EditorLayer> &layers, const QString &activeId) const
{
    const auto active = std::ranges::find(layers, activeId, &EditorLayer::id);
    const bool isThere = active != layers.end();
    // If the active layer was the last of three, at index 2, and is gone, min(2, 1) picks the new
    // last one. An empty list gives -1.
    return {layers, isThere ? int(active - layers.begin()) : std::min(m_state.activeIndex, int(layers.size()) - 1)};
}

void Drawing::show(const LayersState &state)
{
    const LayersState before = std::exchange(m_state, state);
    // Equal settings in equal number mean that the layers still pair up by index, on which
    // announceTiles relies.
    if (std::ranges::equal(before.layers, layers(), {}, &EditorLayer::settings, &EditorLayer::settings)) {
        announceTiles(before.layers);
    } else {
        ++m_revision;
        emit layersChanged();
    }
    // The index alone is not enough: after a removal, another layer can stand at the same place.
    if (before.activeIndex != m_state.activeIndex || before.activeId() != m_state.activeId())
        emit activeLayerChanged();
}

void Drawing::announceTiles(const QList<EditorLayer> &before)
{
    CanvasTiles lookDifferent(area());
    bool isChanged = false; // maybe only outside the canvas
    for (int i = 0; i < before.size(); ++i) {
        const EditorLayer &old = before[i];
        const EditorLayer &now = layers()[i];
        const bool isMoved = now.offsetX != old.offsetX || now.offsetY != old.offsetY;
        // A moved layer looks different wherever it has tiles now, and below also wherever it had
        // them before.
        const auto changed = isMoved ? now.pixels.tiles() : LayerPixels::tilesThatDiffer(old.pixels, now.pixels);
        for (const TilePosition tile : changed)
            lookDifferent.addUnder(tile, now);
        if (isMoved) {
            for (const TilePosition tile : old.pixels.tiles())
                lookDifferent.addUnder(tile, old);
        }
        isChanged |= isMoved || !changed.isEmpty();
    }
    if (!isChanged)
        return;
    // The revision rises even when the list of tiles is empty, since cells outside the canvas
    // belong to the picture too.
    ++m_revision;
    emit tilesChanged(lookDifferent.tiles());
}

#include "Drawing.h"

#include "canvas/drawing/CanvasTiles.h"
#include "patterns/colors/HexColor.h"

#include <QColor>

void Drawing::open(QSize size, const QList<EditorLayer> &layers)
{
    m_stepStart.reset();
    clearHistory();
    setBounds(std::nullopt);
    if (std::exchange(m_size, size) != size)
        emit sizeChanged();
    setLayers(layers);
    setActiveLayerIndex(0);
}

void Drawing::setLayers(const QList<EditorLayer> &layers)
{
    endStep();
    m_layers = layers;
    ++m_revision;
    emit layersChanged();
}

const EditorLayer *Drawing::findLayer(const QString &id) const
{
    const auto layer = std::ranges::find(m_layers, id, &EditorLayer::id);
    return layer == m_layers.end() ? nullptr : &*layer;
}

void Drawing::setActiveLayerIndex(int index)
{
    if (std::exchange(m_activeLayerIndex, index) != index)
        emit activeLayerChanged();
}

const EditorLayer *Drawing::activeLayer() const
{
    return m_activeLayerIndex >= 0 && m_activeLayerIndex < m_layers.size() ? &m_layers[m_activeLayerIndex] : nullptr;
}

QString Drawing::activeLayerName() const { return activeLayer() ? activeLayer()->name : "-"; }

const EditorLayer *Drawing::editableLayer() const
{
    const EditorLayer *layer = activeLayer();
    return layer && layer->isVisible && !layer->isLocked ? layer : nullptr;
}

bool Drawing::refuse(const QString &textKey)
{
    emit changeRefused(textKey);
    return false;
}

bool Drawing::letsUserEdit() { return letsUserMove() && (!activeLayer()->isLocked || refuse("editorLayerLockedHint")); }

bool Drawing::letsUserMove() { return activeLayer() && (activeLayer()->isVisible || refuse("editorLayerHiddenHint")); }

void Drawing::changeActiveLayer(const std::function<void(EditorLayer &)> &change)
{
    EditorLayer &layer = m_layers[m_activeLayerIndex];
    const EditorLayer before = layer;
    change(layer);
    announce(before, layer);
}

void Drawing::draw(const std::function<void(EditorLayer &)> &change)
{
    if (!letsUserEdit())
        return;
    beginStep();
    changeActiveLayer(change);
    endStep();
}

void Drawing::beginStep()
{
    endStep();
    m_stepStart = m_layers;
}

void Drawing::endStep()
{
    if (!m_stepStart)
        return;
    const QList<EditorLayer> start = *std::exchange(m_stepStart, std::nullopt);
    HistoryEntry entry;
    for (const EditorLayer &before : start) {
        const EditorLayer *after = findLayer(before.id);
        if (!after)
            continue;
        const auto changed = LayerPixels::tilesThatDiffer(before.pixels, after->pixels);
        if (!changed.isEmpty() || after->offsetX != before.offsetX || after->offsetY != before.offsetY)
            entry.append({before.id,
                          {before.pixels, before.offsetX, before.offsetY},
                          {after->pixels, after->offsetX, after->offsetY},
                          before.pixels.memoryOf(changed)});
    }
    if (entry.isEmpty())
        return;
    m_history.push(entry);
    emit historyChanged();
}

void Drawing::cancelStep()
{
    if (!m_stepStart)
        return;
    const QList<EditorLayer> start = *std::exchange(m_stepStart, std::nullopt);
    for (EditorLayer &layer : m_layers) {
        const auto before = std::ranges::find(start, layer.id, &EditorLayer::id);
        if (before != start.end())
            show(layer, {before->pixels, before->offsetX, before->offsetY});
    }
}

void Drawing::undo()
{
    endStep();
    if (const auto entry = m_history.undo())
        apply(*entry, &LayerChange::before);
}

void Drawing::redo()
{
    endStep();
    if (const auto entry = m_history.redo())
        apply(*entry, &LayerChange::after);
}

void Drawing::apply(const HistoryEntry &entry, LayerChange::State LayerChange::*state)
{
    for (const LayerChange &change : entry) {
        const auto layer = std::ranges::find(m_layers, change.layerId, &EditorLayer::id);
        if (layer != m_layers.end()) // it may have been deleted since
            show(*layer, change.*state);
    }
    emit historyChanged();
}

void Drawing::clearHistory()
{
    m_history.clear();
    emit historyChanged();
}

QVariantList Drawing::colorsForQml() const
{
    QVariantList colors;
    for (const PixelColor &entry : m_colors)
        colors += QVariantMap{{"code", entry.code}, {"color", QColor::fromRgba(colorOf(entry))}};
    return colors;
}

void Drawing::setColors(const QList<PixelColor> &colors)
{
    m_colors = colors;
    m_paints.clear();
    for (const PixelColor &entry : colors) // of several codes for a colour the last one is meant
        m_paints[colorOf(entry)] = CellColor(entry);
    emit colorsChanged();
}

void Drawing::setBounds(std::optional<QRect> bounds)
{
    if (std::exchange(m_bounds, bounds) != bounds)
        emit boundsChanged();
}

void Drawing::show(EditorLayer &layer, const LayerChange::State &state)
{
    const EditorLayer before = layer;
    layer.pixels = state.pixels;
    layer.offsetX = state.offsetX;
    layer.offsetY = state.offsetY;
    announce(before, layer);
}

void Drawing::announce(const EditorLayer &before, const EditorLayer &after)
{
    const bool isMoved = after.offsetX != before.offsetX || after.offsetY != before.offsetY;
    const auto changed = isMoved ? after.pixels.tiles() : LayerPixels::tilesThatDiffer(before.pixels, after.pixels);
    if (changed.isEmpty() && !isMoved)
        return;
    CanvasTiles lookDifferent(area());
    for (const TilePosition tile : changed)
        lookDifferent.addUnder(tile, after);
    if (isMoved) {
        for (const TilePosition tile : before.pixels.tiles())
            lookDifferent.addUnder(tile, before);
    }
    ++m_revision;
    emit tilesChanged(lookDifferent.tiles());
}

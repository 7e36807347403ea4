#include "Drawing.h"

#include "patterns/document/DocumentIds.h"

void Drawing::arrange(QList<EditorLayer> layers)
{
    for (int place = 0; place < layers.size(); ++place)
        layers[place].zIndex = place;
    const QString active = activeLayer() ? activeLayer()->id : QString();
    const auto found = std::ranges::find(layers, active, &EditorLayer::id);
    const int index =
        found != layers.end() ? int(found - layers.begin()) : std::min(m_activeLayerIndex, int(layers.size()) - 1);
    // Both change before anyone hears of either.
    const int before = std::exchange(m_activeLayerIndex, index);
    setLayers(layers);
    if (index != before || found == layers.end())
        emit activeLayerChanged();
}

void Drawing::addLayer(const EditorLayer &layer) { arrange(m_layers + QList{layer}); }

void Drawing::addEmptyLayer(const QString &name)
{
    EditorLayer layer;
    layer.id = newId();
    layer.name = name;
    addLayer(layer);
}

void Drawing::copyLayer(const QString &id, const QString &name)
{
    const EditorLayer *source = findLayer(id);
    if (!source)
        return;
    EditorLayer copy = *source;
    copy.id = newId();
    copy.name = name;
    addLayer(copy);
}

void Drawing::removeLayer(const QString &id)
{
    if (!findLayer(id) || m_layers.size() == 1)
        return;
    QList<EditorLayer> layers = m_layers;
    layers.removeIf([&](const EditorLayer &layer) { return layer.id == id; });
    arrange(layers);
}

void Drawing::moveLayer(int from, int to)
{
    const auto exists = [this](int index) { return index >= 0 && index < m_layers.size(); };
    if (from == to || !exists(from) || !exists(to))
        return;
    QList<EditorLayer> layers = m_layers;
    layers.move(from, to);
    arrange(layers);
}

void Drawing::showLayer(const QString &id, bool isVisible)
{
    QList<EditorLayer> layers = m_layers;
    const auto layer = std::ranges::find(layers, id, &EditorLayer::id);
    if (layer == layers.end())
        return;
    layer->isVisible = isVisible;
    setLayers(layers);
}

#include "DrawnState.h"

#include "canvas/layers/StoredLayers.h"
#include "patterns/rendering/DocumentPreview.h"

static bool isSameLayer(const EditorLayer &first, const EditorLayer &second)
{
    const auto properties = [](const EditorLayer &layer) {
        return std::tie(layer.id, layer.name, layer.zIndex, layer.isVisible, layer.isLocked, layer.opacity,
                        layer.offsetX, layer.offsetY);
    };
    return properties(first) == properties(second)
        && LayerPixels::tilesThatDiffer(first.pixels, second.pixels).isEmpty();
}

bool DrawnState::isSameAs(const DrawnState &other) const
{
    return size == other.size && colors == other.colors && std::ranges::equal(layers, other.layers, isSameLayer);
}

PatternDocument DrawnState::storedIn(PatternDocument document) const
{
    document.width = size.width();
    document.height = size.height();
    document.colors = colors;
    document.frames.first().layers = storedLayersOf(layers, document.colors);
    document.thumbnail = buildAnimatedPreview(document);
    return document;
}

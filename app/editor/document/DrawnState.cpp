#include "DrawnState.h"

#include "canvas/layers/StoredLayers.h"
#include "patterns/rendering/DocumentPreview.h"

PatternDocument DrawnState::storedIn(PatternDocument document) const
{
    document.width = size.width();
    document.height = size.height();
    document.colors = colors;
    document.frames.first().layers = storedLayersOf(layers, document.colors);
    document.thumbnail = buildAnimatedPreview(document);
    return document;
}

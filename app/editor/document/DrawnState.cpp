/*
 * Turns a snapshot of a drawing into a document that can be stored.
 */
#include "DrawnState.h"

#include "editor/document/StoredLayers.h"
#include "patterns/rendering/DocumentPreview.h"

PatternDocument DrawnState::storedIn(PatternDocument document) const
{
    document.width = size.width();
    document.height = size.height();
    document.colors = colors;
    QList<EditorLayer> all = layers;
    if (!floating.isEmpty()) {
        all += floating.asLayer({{}, size});
        // One above the last layer: 4 there gives 5 here, so floating cells stay on top.
        all.last().zIndex = layers.isEmpty() ? 0 : layers.last().zIndex + 1;
    }
    document.frames.first().layers = storedLayersOf(all, document.colors);
    // Made from the document, so size, colours and layers must be set before.
    document.thumbnail = buildAnimatedPreview(document);
    return document;
}

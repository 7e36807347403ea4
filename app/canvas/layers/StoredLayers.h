#pragma once

#include "canvas/layers/EditorLayer.h"
#include "patterns/document/PatternDocument.h"

/// The layers of a frame with their colours, from the lowest to the highest. Cells whose colour cannot be told stay
/// empty.
QList<EditorLayer> editorLayersOf(const PatternFrame &frame, const QList<PixelColor> &colors);

/// The layers as a document keeps them. A colour that the palette lacks is added to it, so that no cell is lost; once
/// the palette is full, such cells hold the colour itself.
QList<PatternLayer> storedLayersOf(const QList<EditorLayer> &layers, QList<PixelColor> &colors);

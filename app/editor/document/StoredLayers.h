#pragma once

#include "canvas/layers/EditorLayer.h"
#include "patterns/document/PatternDocument.h"

/// The layers of a frame with their colours, from the lowest to the highest. Cells with an unknown code get a neutral
/// one.
QList<EditorLayer> editorLayersOf(const PatternFrame &frame, const QList<PixelColor> &colors);

/// The layers as a document keeps them. Cells that nobody painted over hold what they held before. A new colour that
/// the palette lacks is added to it, so that no cell is lost; once the palette is full, such cells hold the colour
/// itself.
QList<PatternLayer> storedLayersOf(const QList<EditorLayer> &layers, QList<PixelColor> &colors);

#pragma once

#include "canvas/layers/EditorLayer.h"
#include "patterns/document/PatternDocument.h"

#include <QImage>

/// What the AI gets to see of some layers, with a pixel for each cell.
QImage pictureForAi(QList<EditorLayer> layers, const QRect &canvas);

/// The same text as long as the layers look the same together.
QString lookOf(const QList<EditorLayer> &layers, const QRect &canvas);

/// A pattern made of a changed picture, in which the cells that the AI has left alone keep their beads. Else they would
/// be cleared up like those of a new picture, and single beads would vanish. The colours are those of the drawing.
PatternDocument withKeptCells(PatternDocument pattern, const QImage &changed, const QList<EditorLayer> &sources,
                              QList<PixelColor> colors);

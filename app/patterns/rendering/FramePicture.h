#pragma once

#include "patterns/document/PatternDocument.h"

#include <QImage>

/// The layers in the order in which they lie on each other, without those that show nothing.
QList<const PatternLayer *> visibleLayers(const QList<PatternLayer> &layers);

/// The canvas with a pixel for each cell, transparent where nothing is painted. A null image for a size that no canvas
/// has.
QImage renderFrameImage(QSize canvas, const QList<PixelColor> &palette, const QList<PatternLayer> &layers);

/// The first frame like this. Nothing is painted without one.
QImage renderFirstFrame(const PatternDocument &document);

/// What one sees of these layers, without mixing colours: the topmost cell that shows counts. Cells outside the canvas
/// stay.
LayerCells flatten(const QList<PixelColor> &palette, const QList<PatternLayer> &layers);

/// The first frame like this.
LayerCells flattenFirstFrame(const PatternDocument &document);

#pragma once

#include "canvas/colors/ColorMeanings.h"
#include "canvas/drawing/Drawing.h"

#include <QCoro/QCoroTask>

class Layers;

/// A colour that comes close to none of the palette.
struct StrayColor {
    UsedColor color;
    /// The entry most like it, and how much it is, up to 1. None when the palette is empty.
    std::optional<CellColor> suggestion;
    double similarity = 0;
};

/// The most used first.
QList<StrayColor> findStrayColors(const QList<EditorLayer> &layers, const QList<PixelColor> &palette);

/// Comes before an export. Asks what to do with colours for which the palette has no bead, and does it as one undo
/// step. False when the user would rather not go on.
QCoro::Task<bool> checkColors(Drawing &drawing, Layers &layers);

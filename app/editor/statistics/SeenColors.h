#pragma once

#include "canvas/layers/EditorLayer.h"
#include "patterns/colors/PixelColor.h"

/// A bead colour of the finished picture.
struct SeenColor {
    /// Empty when the palette has no code for it.
    QString code;
    QRgb color = 0;
    int count = 0;

    bool operator==(const SeenColor &) const = default;
};

/// What is seen of all layers together, the most used colours first. Takes them from the lowest to the highest.
QList<SeenColor> seenColors(const QList<EditorLayer> &layers, QSize canvas, const QList<PixelColor> &palette);

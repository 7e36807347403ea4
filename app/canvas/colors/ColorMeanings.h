#pragma once

#include "canvas/layers/EditorLayer.h"

/// A colour of a drawing.
struct UsedColor {
    CellColor color;
    /// In how many cells it lies.
    int count = 0;
};

/// How many cells of a canvas show what, all layers together.
QHash<CellColor, int> countSeenCells(const QList<EditorLayer> &layers, const QRect &canvas);
/// In how many cells of the layers each colour lies, also where they are hidden or covered.
QHash<CellColor, int> countPaintedCells(const QList<EditorLayer> &layers);

/// The colours as the user knows them: a cell that holds no code of the palette means the entry that looks like it.
class ColorMeanings {
public:
    explicit ColorMeanings(const QList<PixelColor> &palette);

    CellColor of(CellColor cell);
    /// What the user reads for a cell; empty when nothing but its look is known.
    QString codeOf(CellColor cell);

    /// The most used first.
    QList<UsedColor> usedColors(const QList<EditorLayer> &layers);
    /// Gives cells other colours, or none, and tells how many.
    int swapColors(LayerPixels &pixels, const QHash<CellColor, CellColor> &targets);

private:
    QHash<QRgb, QString> m_codes;
    /// Of all cells that anybody asked for.
    QHash<CellColor, CellColor> m_meanings;
};

/// The code, or the colour itself when it has none.
QString nameOf(CellColor color);

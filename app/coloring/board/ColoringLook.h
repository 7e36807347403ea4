#pragma once

#include "canvas/layers/CellColor.h"
#include "coloring/game/ColoringPuzzle.h"

#include <QImage>

/// How the cells of a puzzle look: in greys with their numbers until they are filled, and those of the colour in hand
/// so that they stand out.
class ColoringLook {
public:
    /// The fading tells how far the greys step back, from 0 to 1.
    ColoringLook(const ColoringPuzzle &puzzle, int selectedPlace, double fading, bool isDark);
    ColoringLook() = default;

    /// With a pixel for each cell. Those that stand out are transparent, as outlinedCells wants it.
    QImage picture(const ColoringPuzzle &puzzle, const QRect &area) const;
    QRgb of(const ColoringPuzzle &puzzle, qsizetype cell) const
    {
        const int place = puzzle.wanted[cell];
        return place < 0 ? m_empty : puzzle.filled[cell] ? m_colors[place] : m_grounds[place];
    }

    /// Of the cells that stand out.
    QRgb highlight() const { return m_highlight; }
    QRgb highlightFill() const { return m_highlightFill; }
    /// The numbers, each on a ground on which it is to be read.
    const QList<PixelColor> &numbers() const { return m_numbers; }
    /// Nothing for a cell that shows none.
    CellColor numberIn(const ColoringPuzzle &puzzle, qsizetype cell) const
    {
        const int place = puzzle.wanted[cell];
        return place < 0 || puzzle.filled[cell] ? CellColor() : m_labels[place];
    }

private:
    QRgb m_empty = 0;
    QRgb m_highlight = 0;
    QRgb m_highlightFill = 0;
    QList<QRgb> m_colors;
    QList<QRgb> m_grounds;
    QList<PixelColor> m_numbers;
    QList<CellColor> m_labels;
};

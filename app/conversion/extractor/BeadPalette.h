#pragma once

#include "conversion/extractor/CellGrid.h"
#include "patterns/colors/Lab.h"
#include "patterns/document/PatternDocument.h"

/// Vivid and dark colours carry a picture: outlines, eyes, accents.
bool isStrong(QRgb color);

struct PreparedColor {
    QString code;
    QRgb color;
    Lab lab;
    bool strong;
};

/// The beads that a pattern may use, ready for many comparisons. For one thread at a time.
class PreparedPalette {
public:
    explicit PreparedPalette(const QList<PixelColor> &palette);

    const std::vector<PreparedColor> &entries() const { return m_entries; }
    const PreparedColor &operator[](int index) const { return m_entries[index]; }

    /// The bead that looks most like a colour, or -1 when there are none.
    int nearestPaletteIndex(QRgb color) const;
    /// How different two beads look.
    double pairDistance(int first, int second) const;

private:
    std::vector<PreparedColor> m_entries;
    /// What pairDistance has found so far; 0 for what it has not.
    mutable std::vector<double> m_distances;
};

/// Gives each cell the bead that looks most like it.
IndexGrid mapCells(const CellGrid &cells, const PreparedPalette &palette);

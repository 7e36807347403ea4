#pragma once

#include "conversion/extractor/CellGrid.h"
#include "patterns/document/PatternDocument.h"

struct PreparedColor {
    QString code;
    QRgb color;
    /// As evenColor, and how strong it is there.
    Lab look;
    double chroma;
};

/// The beads that a pattern may use, ready for many comparisons.
class PreparedPalette {
public:
    explicit PreparedPalette(const QList<PixelColor> &palette);

    const std::vector<PreparedColor> &entries() const { return m_entries; }
    const PreparedColor &operator[](int index) const { return m_entries[index]; }

    /// How badly a bead shows a colour: the square of their distance, and more when the bead is the stronger colour, or
    /// green where the colour is warm. A grey wall may become another grey, but not pink; brown hair any brown, but not
    /// green.
    double lossOf(const Lab &look, double chroma, int bead) const;
    /// The one of some beads that shows a colour best, the first of equals. There must be one.
    int nearestPaletteIndex(const Lab &look, const std::vector<int> &beads) const;
    /// How different two beads look.
    double pairDistance(int first, int second) const { return cie76(m_entries[first].look, m_entries[second].look); }

private:
    std::vector<PreparedColor> m_entries;
};
